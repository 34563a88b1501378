namespace Pelloran.Ironrut;

/// <summary>Lets a new wheel grow to its size, which eases it into a physical track.</summary>
public sealed class Wheel_Resize_Unit : PausableUnit
{
    public float ScaleDown_Size = 0.5f;

    /// <summary>Growth in each frame.</summary>
    public float Return_Speed = 0.05f;

    protected override void WhenStarted() => Transform.LocalScale = new Vector3(ScaleDown_Size);

    protected override void EachFrame()
    {
        float scale = Maths.MoveTowards(Transform.LocalScale.X, 1f, Return_Speed);
        Transform.LocalScale = new Vector3(scale);
        if (scale == 1f)
            DestroyComponent();
    }
}
