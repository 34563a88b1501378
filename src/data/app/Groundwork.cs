namespace Tarnwick.Data.App;

/// <summary>
/// The modelling that a template needs and that makes no scene objects. It is done once, by whichever thread gets to it first: as a rule
/// a spare one at the launch, if this is made as the content is registered.
/// </summary>
internal sealed class Groundwork
{
    private static readonly List<Groundwork> Known = [];

    private readonly Lazy<bool> _isDone;

    public Groundwork(Action work)
    {
        _isDone = new Lazy<bool>(() =>
        {
            work();
            return true;
        });
        Known.Add(this);
    }

    public static IReadOnlyList<Groundwork> All => Known;

    /// <summary>Does the work, or waits for the thread that is doing it.</summary>
    public void Finish() => _ = _isDone.Value;

    /// <summary>A template's function that builds on the finished work.</summary>
    public Func<SceneObject> Then(Func<SceneObject> build) => () =>
    {
        Finish();
        return build();
    };
}
