/// <summary>A damageable wheel for a vehicle that does not run on the car kit. When it dies it tears its <see cref="Wheel"/> off.</summary>
public sealed class DamageableWheel : Kestrow.WheelPart
{
    public Wheel? Wheel;

    public override void DoDeath()
    {
        base.DoDeath();
        Wheel?.Detach(DetachType.Tear);
    }

    protected override void WhenDestroyed() => Wheel?.ClearAway();
}
