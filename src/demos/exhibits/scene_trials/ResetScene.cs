/// <summary>Starts the current scene again.</summary>
public sealed class ResetScene : Component
{
    public void ResettScene() => StartRoutine(Reload());

    private static IEnumerator<Wait> Reload()
    {
        // The running frame finishes before its scene is replaced.
        yield return Wait.EndOfFrame;
        if (SceneDirector.Current is { } scene)
            SceneDirector.Load(scene);
    }
}
