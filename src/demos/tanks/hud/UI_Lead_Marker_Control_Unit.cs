namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.UI;

/// <summary>Shows where a shell fired now would be when it reaches the target, and whether it would hit.</summary>
public sealed class UI_Lead_Marker_Control_Unit : TankMarkerUnit
{
    public string Lead_Marker_Name = "Lead_Marker";
    public Sprite? Right_Sprite;
    public Sprite? Wrong_Sprite;

    /// <summary>Seconds of flight that are worked out.</summary>
    public float Calculation_Time = 2f;

    public Bullet_Generator_Unit? Bullet_Generator_Script;

    protected override string ElementName => Lead_Marker_Name;

    protected override string? FindParts()
    {
        Bullet_Generator_Script ??= GetInChildren<Bullet_Generator_Unit>();
        return base.FindParts()
            ?? (Bullet_Generator_Script is null
                ? "'Bullet_Generator_Unit' cannot be found. The cannon cannot get the bullet velocity." : null);
    }

    protected override Vector2? Marker_Control()
    {
        if (!aimingScript.Target_Transform.IsAlive() || !Bullet_Generator_Script.IsAlive())
            return null;

        (Vector3 end, bool isGoodHit) = Fly(Bullet_Generator_Script);
        Element.Sprite = isGoodHit ? Right_Sprite : Wrong_Sprite;
        return HudPlaces.Of(end);
    }

    // The flight as the target sees it, so that the target can be taken to stand still.
    private (Vector3 End, bool IsGoodHit) Fly(Bullet_Generator_Unit gun)
    {
        Vector3 muzzle = gun.Transform.Position;
        Vector3 velocity = gun.Transform.Forward * gun.Current_Bullet_Velocity
            - (aimingScript.Target_Rigidbody.IfAlive()?.Velocity ?? default);
        float range = (aimingScript.Target_Position - muzzle).XZ.Length();
        Vector3 point = muzzle;
        for (float time = Clock.Step; time < Calculation_Time && time > 0f && (point - muzzle).XZ.Length() <= range; time += Clock.Step)
        {
            Vector3 next = muzzle + velocity * time + Vector3.Up * (PhysicsWorld.Gravity.Y * time * time / 2f);
            if (Cast.Line(point, next, out RayHit hit, LayerUtility.TankAimLayerMask, Triggers.Ignore))
                return (hit.Point, hit.Body is not null && !hit.Transform.IsWreck());

            point = next;
        }

        return (point, false);
    }
}
