namespace CodeBase.Infrastructure.Services;

using CodeBase.UI.Windows;

/// <summary>Counts what the player changes in an editor or builds in a location, and asks before changes are lost that no save holds.</summary>
public sealed class UnsavedWork
{
    private const string Question = "Your changes are not saved.\nGo on without saving them?";

    private int _savedChanges;

    /// <summary>Grows with every change, so that an autosave can tell whether there is anything new.</summary>
    public int Changes { get; private set; }

    public bool HasAny => Changes != _savedChanges;

    public void NoteChange() => Changes++;

    /// <summary>What the editor shows from now on is in a save, or is nothing that the player has made.</summary>
    public void Settle() => _savedChanges = ++Changes;

    /// <summary>Does what ends the work: at once if nothing would be lost, or else when the player agrees.</summary>
    public void AskBefore(Action ending, bool? isLost = null)
    {
        if (isLost ?? HasAny)
            Ask(ending).Unawaited();
        else
            ending();
    }

    private static async Task Ask(Action ending)
    {
        // Whoever wants another scene is already covering this one.
        UIService windows = SceneDirector.SceneContainer.Resolve<UIService>();
        await windows.OpenWindow<UILoadingWindow>();
        windows.CloseWindow<UILoadingWindow>();
        windows.CloseWindow<UIBinaryOptionWindow>();
        await windows.OpenWindow<UIBinaryOptionWindow>(ending, Question);
    }
}
