/*
 * Holds the tags and transforms that others read to find and aim at the entity; Init makes it
 * detectable and Dispose ends that, with callers free to change it between.
 */
using Game.InteractiveSystem;

/// <summary>Makes an entity something that others detect, chase and aim at.</summary>
public sealed class Target : Capability, ITarget
{
    public override string Name => "TARGET";

    public Transform TargetRoot { get; set; } = null!;

    public List<TargetTag> TargetTags { get; set; } = [];

    public bool Detectable { get; set; }

    public Transform TargetAimRoot { get; set; } = null!;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Detectable = true;
    }

    public override void Dispose() => Detectable = false;
}
