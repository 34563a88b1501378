namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>Places the centre of mass of the body beside it.</summary>
public sealed class SetCOMRB : Component
{
    public Vector3 ComPos;

    protected override void WhenStarted()
    {
        if (TryGet(out Body? body))
        {
            body.CenterOfMass = ComPos;
            return;
        }

        Log.Error($"[{SceneObject.Name}.SetCOMRB] Without Rigidbody");
        DestroyComponent();
    }
}
