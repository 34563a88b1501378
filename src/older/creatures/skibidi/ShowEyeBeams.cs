/// <summary>Lights a pair of eye beams at a gun's first shot, and leads them to where each shot lands.</summary>
public sealed class ShowEyeBeams : IReactor<IShootable>
{
    [Authored] internal SkibidiRayEyes _eyes = null!;

    private IShootable? _gun;

    public string Name => "SHOW EYE BEAMS";

    public void Init(IShootable reactSource)
    {
        _gun = reactSource;
        _gun.Shoted += Show;
    }

    public void Dispose() => _gun?.Shoted -= Show;

    private void Show(ShotData shot)
    {
        Vector3 farEnd = shot.InitialPosition + shot.Direction * _eyes.FirearmParameters.ShotDistance;
        _eyes.SetTargetPosition(shot.ShotCollider is null ? farEnd : shot.ShotPoint);
        if (!_eyes.IsShining)
            _eyes.Shot();
    }
}
