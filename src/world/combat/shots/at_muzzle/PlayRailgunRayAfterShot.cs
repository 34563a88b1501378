/// <summary>Draws beams to where the shot landed, or far along its way if it missed.</summary>
public sealed class PlayRailgunRayAfterShot : ShotReactor
{
    private const float MissLength = 150f;

    [Authored] internal RailgunRay[] _rays = [];

    public override string Name => "PLAY RAILGUN RAY";

    public override void ReactOnShot(ShotData shotData)
    {
        Vector3 end = shotData.ShotCollider is null ? shotData.InitialPosition + shotData.Direction * MissLength : shotData.ShotPoint;
        foreach (RailgunRay ray in _rays)
            ray.SetAndPlay(ray.Transform.Position, end);
    }
}
