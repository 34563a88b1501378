namespace Tarnwick.Data.Sandbox;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Installers;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The free camera with its tools, and what a location needs to start.</summary>
internal static class SandboxContent
{
    private const float UnfadeSeconds = 0.5f;

    public static void Register()
    {
        Assets.ByPath.Register(SandboxGameplayInstaller.TemplatePath, SandboxTemplate.Build);
        Assets.ByAddress.Register(nameof(UIUnfadeWindow), BuildUnfadeWindow);
        Catalogue.Register(TestBalls.Ball);
        Furnishings.Register();
        Connections.Register();
    }

    /// <summary>It is darkest just as the loading window closes beneath it.</summary>
    private static SceneObject BuildUnfadeWindow()
    {
        const float Darkest = SandboxUnfade.CoverSeconds;
        var veil = new UiGroup { Opacity = 0f, BlocksPointer = false };
        return Ui.Screen("Unfade", Ui.Box(Color.Hex(0x141B2B)).Fill().With(veil)).With(new UIUnfadeWindow
        {
            _veil = veil,
            _opacity = Curve.Linear((Darkest - 0.3f, 0f), (Darkest - 0.05f, 1f), (Darkest + 0.05f, 1f), (Darkest + UnfadeSeconds, 0f)),
            _duration = Darkest + UnfadeSeconds,
        });
    }
}
