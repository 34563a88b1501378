using CodeBase.Gameplay.Crafts;

/// <summary>A rigid beam between two bodies.</summary>
public sealed class Jel : PhysicalConnection
{
    /// <summary>What both bodies come to weigh: equal masses keep a long chain of welds steady.</summary>
    public const float WeldedMass = 15f;

    [Authored] internal Transform _visualRoot = null!;

    protected override void CreateJoint()
    {
        base.CreateJoint();
        var module = FirstConnectPoint.InteractableObject as IConnectableModule;
        module?.ConnectParameters.ApplyParametersToJoint(Joint);
        if (module is not { FixedWeight: true })
            FirstConnectPoint.Rigidbody.Mass = WeldedMass;

        SecondConnectPoint.Rigidbody.Mass = WeldedMass;

        // Riding on a body, the bar does not lag behind it between physics steps.
        _visualRoot.Pose = Middle;
        _visualRoot.LocalScale = new Vector3(1f, 1f, Span.Length());
        _visualRoot.SetParent(SecondConnectPoint.InteractableObject.Root);
    }

    protected override void AfterUpdates()
    {
        if (HasEnds)
            Transform.Pose = Middle;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _visualRoot.IfAlive()?.SceneObject.Destroy();
    }
}
