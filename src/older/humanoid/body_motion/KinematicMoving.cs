using Tarnwick.Engine.Animation;

/// <summary>Claims its animator's root motion and drops it, so that the figure walks on the spot.</summary>
public sealed class KinematicMoving : Component
{
    protected override void WhenEnabled() => Require<RigAnimator>().RootMoved += Ignore;

    protected override void WhenDisabled() => Get<RigAnimator>()?.RootMoved -= Ignore;

    private static void Ignore()
    {
    }
}
