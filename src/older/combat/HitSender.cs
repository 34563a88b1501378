namespace Game.HitReactionSystem;

/// <summary>Lets any object receive hits, and reports them.</summary>
public sealed class HitSender : Component, IHittable
{
    public event Action<IHittable, HitData>? Hitted;

    public void Hit(HitData hitData) => Hitted?.Invoke(this, hitData);
}
