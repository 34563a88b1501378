/// <summary>Opens the first windows of an older scene, each time that it is enabled.</summary>
public abstract class UIScenesBootstraper : Component
{
    public abstract void Bootstrap();

    protected override void WhenEnabled() => Bootstrap();
}
