namespace Tarnwick.Toolkit.Posing;

public enum TriggerMode { Semi, Burst, Auto }

/// <summary>A gun as a <see cref="ShooterRig"/> knows it. Its origin lies in the fist. What a shot does is up to whoever listens.</summary>
public sealed class ShooterGun : Component
{
    private int _sight;

    public Callback Fired { get; set; } = new();

    public float ShotsAMinute { get; set; } = 600f;

    public TriggerMode Mode { get; set; }

    public int BurstAmount { get; set; } = 3;

    public RecoilProfile? Recoil { get; set; }

    public GunPose Hold { get; set; } = new();

    public Transform[] Sights { get; set; } = [];

    public Transform? Sight => Sights.Length > 0 ? Sights[_sight % Sights.Length] : null;

    public void UseNextSight() => _sight++;
}
