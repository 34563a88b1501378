namespace Pelloran.Ironrut;

/// <summary>Removes its object after some seconds.</summary>
public sealed class Delete_Timer_Unit : Component
{
    public float Count;

    protected override void WhenStarted() => SceneObject.Destroy(Count);
}
