/// <summary>Gives its object a limited life.</summary>
public sealed class DestroyAfterDelay : Component
{
    public float Delay;

    protected override void WhenCreated() => SceneObject.Destroy(Delay);
}
