/// <summary>Cruises level towards the target.</summary>
public sealed class JavelinProjectileReachHorizontalDistance : JavelinProjectileHoldPitch
{
    protected override float Pitch => 0f;
}
