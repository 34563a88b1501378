namespace Tarnwick.Bench;

using CodeBase.UI;
using Tarnwick.Testing;

/// <summary>The longest frame that each thing causes when it is first used, in a new process with a fresh profile.</summary>
internal static class FirstUseBenchmarks
{
    [Benchmark("first-use")]
    public static void Everything(Report report) => Play(report, (game, stalls) =>
    {
        new SandboxUses(game, stalls).TryAll();
        new EditorUses(game, stalls).TryAll();
        new MenuUses(game, stalls).TryAll();

        string[] unopened = [.. WindowsNeverOpened(game)];
        report.Figure($"first use, windows never opened ({string.Join(", ", unopened)})", unopened.Length, "windows", limit: 0);
    });

    /// <summary>The first part alone.</summary>
    [Benchmark("first-use-sandbox")]
    public static void Sandbox(Report report) => Play(report, (game, stalls) => new SandboxUses(game, stalls).TryAll());

    /// <summary>For a player who goes there first, and finds nothing warmed by play.</summary>
    [Benchmark("first-use-editors")]
    public static void Editors(Report report) => Play(report, (game, stalls) => new EditorUses(game, stalls).TryAll());

    /// <inheritdoc cref="Editors"/>
    [Benchmark("first-use-menus")]
    public static void Menus(Report report) => Play(report, (game, stalls) => new MenuUses(game, stalls).TryAll());

    private static void Play(Report report, Action<PlayedGame, Stalls> play)
    {
        using var screen = new Screen();
        using PlayedGame game = Newcomer.Start(quality: 0);
        play(game, new Stalls(game, screen, report));
    }

    private static IEnumerable<string> WindowsNeverOpened(PlayedGame game) =>
        from type in typeof(UIWindow).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(UIWindow)) && Assets.ByAddress.Load<SceneObject>(type.Name)?.Get<UIWindow>()?.GetType() == type
        where game.CountLines($"Open window {type.FullName}") == 0
        select type.Name;
}
