/// <summary>Shows one of several decals while it is enabled, rolled at random. It is on no template.</summary>
public sealed class ChooseRandomDecalOnEnable : Component
{
    /// <summary>Keeps overlapping decals from flickering.</summary>
    private const float DepthScatter = 0.001f;

    [Authored] internal SceneObject[] _decals = [];

    protected override void WhenEnabled()
    {
        if (_decals.Length == 0)
            return;

        SceneObject chosen = Chance.Pick(_decals);
        chosen.SetActive(true);
        chosen.Transform.LocalPosition = Vector3.Forward * Chance.Range(-DepthScatter, DepthScatter);
        chosen.Transform.LocalRotation *= Quaternion.FromAngles(0f, 0f, Chance.Range(0, 360));
    }

    protected override void WhenDisabled() => Array.ForEach(_decals, decal => decal.IfAlive()?.SetActive(false));
}
