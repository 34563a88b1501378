/// <summary>Draws its own axes and the direction to a target: as it is, or put together again from its parts along those axes.</summary>
public sealed class TestVector : Component
{
    private static readonly Color Yellow = new(1f, 0.92f, 0.016f), Cyan = new(0f, 1f, 1f);

    [Authored] internal Transform _target = null!;
    [Authored] internal bool drawInitialRay;

    protected override void AfterUpdates()
    {
        Draw(Transform.Forward, Color.Red);
        Draw(Transform.Right, Yellow);
        Draw(Transform.Up, Color.White);

        Vector3 way = (_target.Position - Transform.Position).Normalized;
        if (drawInitialRay)
            Draw(way, Cyan);
        else
            Draw(way.ProjectedOn(Transform.Forward) + way.ProjectedOn(Transform.Right) + way.ProjectedOn(Transform.Up), Color.Green);
    }

    private void Draw(Vector3 ray, Color color) => DebugMarks.Line(Transform.Position, Transform.Position + ray, color);
}
