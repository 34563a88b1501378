namespace Game.ExplosionSystem;

/// <summary>Sets off the vehicles and turrets that are near enough, at once.</summary>
public sealed class ExplodeOtherExplodeables : ScalableExplodeReactor
{
    [Authored] internal float _triggerDistance = 1f;

    public override string Name => "Explode other";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        foreach (ExplosionContact contact in explosionData.ExplosionContacts)
        {
            if (contact.DistanceToExplosionCenter <= _triggerDistance)
                contact.Collider.IfAlive()?.GetInParents<IExplodeable>()?.Explode();
        }
    }

    protected override void Grow(float ratio) => _triggerDistance *= ratio;
}
