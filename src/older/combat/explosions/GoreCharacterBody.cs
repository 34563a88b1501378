namespace Game.ExplosionSystem;

/// <summary>
/// Notes which puppet characters were near a blast. It does nothing to them: other reactors do the harm. It is on no template.
/// </summary>
public sealed class GoreCharacterBody : ScalableExplodeReactor
{
    [Authored] internal float _distance;

    public override string Name => "GORE BODY";

    /// <summary>Those of the last blast, in the order of its contacts.</summary>
    public IReadOnlyList<RagdollCharacterController> Caught { get; private set; } = [];

    public override void ReactOnExplode(ExplosionData explosionData) => Caught =
    [
        .. explosionData.ExplosionContacts
            .Where(contact => contact.DistanceToExplosionCenter < _distance)
            .Select(contact => contact.Collider.IfAlive()?.GetInParents<RagdollCharacterController>())
            .OfType<RagdollCharacterController>()
            .Distinct(),
    ];

    protected override void Grow(float ratio) => _distance *= ratio;
}
