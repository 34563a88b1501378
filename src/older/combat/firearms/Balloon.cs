using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>The capability that makes an entity a balloon. Each one that is tied to a person makes them less steady on their feet.</summary>
public sealed class Balloon : Capability, IAttacheable, IUpdateable
{
    private const float GiantScale = 2f;

    [Authored] internal BalloonRig _rig = null!;
    [Authored] internal float _characterRagdollRelaxValue = 0.25f;

    private (Puppet Puppet, float PinWeight)? _loosened;

    public event Action? AttachedToCharacter;

    public override string Name => "BALLOON";

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _rig.Ended += Pop;
        _rig.Inflate();
    }

    public override void Dispose()
    {
        _rig.Ended -= Pop;
        _rig.StopListening();
        Detach();
    }

    public override void StopInteract() => Detach();

    public void AttachTo(Body body)
    {
        Tighten();
        _rig.TieTo(body);
        if (body.GetInParents<IInteractable>()?.GetInteractive<ICharacter>() is not { } character)
            return;

        if (character.RagdollCharacterController.AnimatorRoot.WorldScale.X < GiantScale)
            Loosen(character.RagdollCharacterController);
        AttachedToCharacter?.Invoke();
    }

    void IAttacheable.AttachTo(Body body, ConfigurableJointParameters parameters)
    {
        // A balloon is tied by its own string or not at all.
    }

    public void Detach()
    {
        _rig.Untie();
        Tighten();
    }

    public void Update() => _rig.Follow();

    private void Pop() => Interactable.Destroy();

    private void Loosen(RagdollCharacterController character)
    {
        float taken = Math.Min(_characterRagdollRelaxValue, character.Puppet.PinWeight);
        character.PuppetBehaviour.RestingMode = PuppetMode.Active;
        character.Puppet.PinWeight -= taken;
        _loosened = (character.Puppet, taken);
    }

    /// <summary>Gives back exactly what was taken, and only once.</summary>
    private void Tighten()
    {
        if (_loosened is var (puppet, taken) && puppet.IsAlive())
            puppet.PinWeight += taken;
        _loosened = null;
    }
}
