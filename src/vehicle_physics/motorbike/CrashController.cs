namespace Wendleby;

using Tarnwick.Engine.Physics;

/// <summary>Crashes a motorbike on request, or when it meets a trigger with one of the given tags.</summary>
public sealed class CrashController : Component
{
    public bool CrashOnce;
    public string[] crashTag = [];

    private RB_Controller rbScript = null!;

    protected override void WhenCreated() => rbScript = Require<RB_Controller>();

    protected override void EachFrame()
    {
        rbScript.isCrashed |= CrashOnce;
        CrashOnce = false;
    }

    protected override void WhenTriggerEntered(Collider other) => rbScript.isCrashed |= crashTag.Contains(other.SceneObject.Tag);
}
