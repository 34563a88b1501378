namespace Game.ExplodeableSystem;

/// <summary>Burns the skin off the characters that are near enough. It is on no template.</summary>
public sealed class ExplodeDecalPainter : ExplosionReactor
{
    [Authored] internal float _paintDistance;

    public override string Name => "PAINT DECAL";

    public override void ExplodedReact(ExplosionData explosion)
    {
        foreach (ExplosionContact contact in explosion.Within(_paintDistance))
            contact.Collider.GetInParents<RagdollCharacterController>()?.CharacterAppearance.Hide();
    }
}
