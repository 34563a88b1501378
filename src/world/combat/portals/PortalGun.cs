namespace Core.Systems.InteractableSystem.PortalGun;

/// <summary>Puts a portal where each shot lands. It keeps one of each colour, and the two lead to each other.</summary>
public sealed class PortalGun : RangeWeapon
{
    [Authored] internal Portal _bluePortalTemplate = null!;
    [Authored] internal Portal _yellowPortalTemplate = null!;
    [Authored] internal float _missHitCreatingDistance = 10f;

    private Portal? _bluePortal;
    private Portal? _yellowPortal;
    private PortalType _portalType;

    public event Action? OnDestoryed;

    /// <summary>The colour of the next portal.</summary>
    public PortalType PortalType => _portalType;

    public void ChangePortalType() => ChangePortalType(_portalType == PortalType.Blue ? PortalType.Yellow : PortalType.Blue);

    public void ChangePortalType(PortalType portalType) => _portalType = portalType;

    /// <summary>Where a portal of this colour leads, if anywhere.</summary>
    public Portal? TryGetOuterPortal(PortalType portalType) => (portalType == PortalType.Blue ? _yellowPortal : _bluePortal).IfAlive();

    public void TryCreatePortal(ShotData shot)
    {
        (Vector3 position, Vector3 facing) = shot.ShotCollider.IsAlive()
            ? (shot.ShotPoint, shot.ShotNormal)
            : (shot.InitialPosition + shot.Direction * _missHitCreatingDistance, -shot.Direction);

        bool isYellow = _portalType == PortalType.Yellow;
        ref Portal? live = ref isYellow ? ref _yellowPortal : ref _bluePortal;
        live.IfAlive()?.DestroyPortal();
        live = (isYellow ? _yellowPortalTemplate : _bluePortalTemplate).Instantiate(position, Quaternion.Looking(facing));
        live.Init(this);
    }

    protected override void WhenStarted() => Shoted += TryCreatePortal;

    protected override void WhenDestroyed()
    {
        OnDestoryed?.Invoke();
        Shoted -= TryCreatePortal;
    }
}
