/// <summary>A part that vanishes in a crash.</summary>
public sealed class VehicleDetachablePart : Component
{
    public void Detach() => SceneObject.SetActive(false);
}
