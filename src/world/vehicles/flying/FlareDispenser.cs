using Tarnwick.Toolkit.Sensors;

/// <summary>Throws out waves of flares, on request or when a homing missile comes near.</summary>
public sealed class FlareDispenser : Component
{
    public bool AutoIsEnabled;
    public Sensor? AutoSensor;
    public SceneObject Prefab = null!;
    public int WaveCount;
    public float WaveInterval;

    /// <summary>In each wave, one flare leaves along the forward of each.</summary>
    public Transform[] WaveTransforms = [];
    public float FlareSpeed;
    public float FlareActiveDuration;

    /// <summary>Holds back automatic firing only.</summary>
    public float ReloadDuration;

    public float FiredTime { get; private set; } = float.MinValue;

    public int FiredCount { get; private set; }

    /// <summary>Those that still draw missiles.</summary>
    public List<Flare> ActiveFlares { get; } = [];

    public bool IsReloading => Clock.Time - FiredTime < ReloadDuration;

    /// <summary>Fires at once, in place of any waves that are still to come.</summary>
    public void ForceFire()
    {
        FiredTime = Clock.Time;
        FireAsync(++FiredCount).Unawaited();
    }

    protected override void EachPhysicsStep()
    {
        for (int i = ActiveFlares.Count - 1; i >= 0; i--)
        {
            if (!ActiveFlares[i].IsAlive() || Clock.Time - ActiveFlares[i].CreatedTime >= FlareActiveDuration)
                ActiveFlares.RemoveAt(i);
        }

        if (AutoIsEnabled && !IsReloading && AutoSensor is not null && AutoSensor.TryGetHomingProjectile(out _))
            ForceFire();
    }

    private async Task FireAsync(int firing)
    {
        for (int wave = 0; wave < WaveCount && FiredCount == firing && this.IsAlive(); wave++)
        {
            Array.ForEach(WaveTransforms, Launch);
            await Wait.Seconds(WaveInterval);
        }
    }

    private void Launch(Transform tube)
    {
        Flare flare = Prefab.Instantiate(tube.Position, tube.Rotation).Require<Flare>();
        flare.Rigidbody.Velocity = tube.Forward * FlareSpeed;
        ActiveFlares.Add(flare);
    }
}
