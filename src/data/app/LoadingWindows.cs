/*
 * Builds two loading screens from one layout. Cover makes the screen, which also withholds keys,
 * and gives out its caption label; Plain discards that label, while WithCaption passes it to its
 * window as the loading text.
 */
namespace Tarnwick.Data.App;

using CodeBase.UI.Windows;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The screens that cover a wait.</summary>
internal static class LoadingWindows
{
    public static SceneObject Plain() => Cover(out _).With(new UILoadingWindow());

    public static SceneObject WithCaption() => Cover(out Label caption).With(new UILoadingWithParamsWindow { _loadingText = caption });

    private static Node Cover(out Label caption) => Ui.Screen("Loading",
        Ui.Box(Color.Hex(0x141B2B)).Fill(),
        Ui.Column(Ui.Title("TARNWICK"), Ui.Spinner(), Ui.Note("LOADING").As(out caption)).Across(Align.Center).At(Spot.Center))
        .With(new WithholdsKeys());
}
