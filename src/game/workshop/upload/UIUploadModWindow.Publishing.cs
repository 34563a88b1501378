/*
 * Checks, builds and sends a mod to mod.io, then shows the outcome. UploadMod drives it: MayUpload
 * gates the attempt by interval and sign-in, BuildMod turns the input fields and _modData into a
 * draft, and Publish sends the draft and waits for a result or the time-out. Failures of either
 * step end in ShowFailure. The window is hidden behind the loading window meanwhile, and UploadMod
 * makes it usable again however the attempt ends.
 */
namespace _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;

using CodeBase.UI.Windows;
using Tarnwick.Engine.Rendering;
using Tarnwick.Providers.Mods;

// The upload itself.
public sealed partial class UIUploadModWindow
{
    /// <summary>In real seconds, like the time-out.</summary>
    private const float UploadMinInterval = 1f;

    private const float TimeoutSeconds = 60f;

    /// <summary>Shared, so that the interval also holds from one window to the next.</summary>
    private static float _uploadAttemptedTime = float.NegativeInfinity;

    static UIUploadModWindow() => Runtime.OnReset(() => _uploadAttemptedTime = float.NegativeInfinity);

    private static byte[]? EncodeLogo(Texture? logo)
    {
        // A missing logo does not stop the build here: the draft goes on with a null LogoPng.
        if (logo is null)
        {
            Log.Error("Mod logo is not readable, logo can't be ignored.");
            return null;
        }

        // The fitted texture is used on both outcomes; the result only decides whether a resize is
        // logged.
        if (TextureUtility.GetOrResizeLogoForModio(logo, out Texture fitted))
            Log.Info($"Mod logo was resized to {fitted.Width}x{fitted.Height} pixels to meet mod.io requirements.");

        return fitted.EncodePng();
    }

    private async Task UploadMod()
    {
        if (!MayUpload())
        {
            // A refused attempt never reaches the finally below, so the window is made usable
            // here, with the sign-in panel if MayUpload chose it.
            SetWorking(false);
            return;
        }

        try
        {
            SetWorking(true);
            await _uiService.OpenWindow<UILoadingWithParamsWindow>("UPLOADING...");
            await Publish(BuildMod());
        }
        catch (RefusedNameException refusal)
        {
            ShowFailure(refusal.Message);
        }
        catch (Exception exception)
        {
            Log.Error($"Exception during mod upload:\n{exception}");
            ShowFailure(exception.Message);
        }
        finally
        {
            _uiService.CloseWindow<UILoadingWithParamsWindow>();
            SetWorking(false);
        }
    }

    private bool MayUpload()
    {
        // An attempt at 10.0 blocks one at 10.4, as 0.4 is under 1; the refusal leaves the stamp
        // at 10.0, so 11.0 passes. The initial negative infinity makes the first difference
        // infinite, so that one passes too.
        if (Clock.RealTime - _uploadAttemptedTime < UploadMinInterval)
        {
            Log.Warning("Upload attempted too soon after previous attempt, ignoring.");
            return false;
        }

        _uploadAttemptedTime = Clock.RealTime;
        if (!ModClient.Current.IsSignedIn)
            ShowOnly(_authPanel);

        return ModClient.Current.IsSignedIn;
    }

    private ModDraft BuildMod()
    {
        (string name, string description) = (_modNameInputField.Text, _modDescriptionInputField.Text);
        PreBuildModDataModifier?.Invoke(new ModDataModifierEventArgs { Data = _modData, Name = name, Description = description });
        return new ModDraft(TextUtility.FilterModName(name)!, _modData.FolderPath)
        {
            Summary = TextUtility.FilterModDescription(description)!,
            Tags = _modData.Tag is { } tag ? [tag] : [],
            LogoPng = EncodeLogo(_modData.Logo),
        };
    }

    private async Task Publish(ModDraft draft)
    {
        _analyticsService.SendModioModUploadEvent("start", premium: false);
        Task<ModResult<Mod>> publishing = ModClient.Current.Publish(draft);
        float deadline = Clock.RealTime + TimeoutSeconds;
        // A completed task wins even if the deadline has passed, because completion is tested
        // again below. On a time-out the default pair leaves both mod and error null, which is
        // what selects the last branch.
        await Wait.Until(() => publishing.IsCompleted || Clock.RealTime >= deadline);

        (_createdMod, ModError? error) = publishing.IsCompleted ? await publishing : default;
        _analyticsService.SendModioModUploadEvent(_createdMod is null ? "failed" : "complete", premium: false);
        if (_createdMod is not null)
        {
            LastUploadSucceeded = true;
            ShowOnly(_successPanel);
        }
        else if (error is not null)
        {
            Log.Error($"Error uploading mod {draft.Name}: {error}");
            ShowFailure($"Publish failed with error:\n{error.Message}");
        }
        else
        {
            Log.Error($"Mod upload timed out after {TimeoutSeconds} seconds.");
            ShowFailure($"Upload timed out after {TimeoutSeconds} seconds.");
        }
    }

    private void ShowFailure(string message)
    {
        LastUploadSucceeded = false;
        ShowOnly(_failPanel);
        _failPanelMessageInputField.Text = message;
    }
}
