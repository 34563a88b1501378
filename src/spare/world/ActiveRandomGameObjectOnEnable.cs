/// <summary>Shows one of several variants while it is enabled, rolled at random. It is on no template.</summary>
public sealed class ActiveRandomGameObjectOnEnable : Component
{
    [Authored] internal SceneObject[] _objects = [];

    protected override void WhenEnabled()
    {
        if (_objects.Length == 0)
            return;

        SceneObject chosen = Chance.Pick(_objects);
        chosen.Transform.LocalRotation = Quaternion.FromAngles(0f, 0f, Chance.Range(0, 360));
        chosen.SetActive(true);
    }

    protected override void WhenDisabled() => Array.ForEach(_objects, variant => variant.IfAlive()?.SetActive(false));
}
