using Tarnwick.Engine.UI;

/// <summary>Draws the sight picture of a telescopic sight around its lens, while the player looks down the gun that carries it.</summary>
[RunOrder(CameraRigPart.AfterBodies + 3)]
public sealed class SniperScope : Component
{
    [Authored] internal Transform? _scopeRoot;
    [Authored] internal Transform _screen = null!;
    [Authored] internal UiRect _overlay = null!;

    private IPlayer _player = null!;

    private bool IsAimed =>
        _player.BindedInteractable.IfAlive() is { } holder
        && Transform.IsWithin(holder.Root)
        && holder.GetInteractive<IAimer>() is { IsAiming: true };

    public void Construct(IPlayer player) => _player = player;

    // A screen that stayed on the gun would be turned and scaled with it.
    protected override void WhenStarted()
    {
        _screen.SetParent(null);
        (_screen.Rotation, _screen.LocalScale) = (Quaternion.Identity, Vector3.One);
    }

    protected override void WhenDisabled() => _overlay.IfAlive()?.SetActive(false);

    protected override void WhenDestroyed() => _screen.IfAlive()?.SceneObject.Destroy();

    protected override void AfterUpdates()
    {
        _overlay.SetActive(IsAimed);
        if (_overlay.SceneObject.IsActive)
            _overlay.Transform.Position = _player.PlayerCamera.Camera.WorldToScreen((_scopeRoot ?? Transform).Position) with { Z = 0f };
    }
}
