namespace SceneGizmo;

/// <summary>A line with a cube for each axis and, if there are several, a cube in the middle that stretches them all.</summary>
public sealed class ScaleHandle : HandleGroup
{
    public override void Initialize(TransformGizmo gizmo)
    {
        List<ScaleAxis> lines = [.. AxesOf(gizmo).Select(line => AddHandle<ScaleAxis>().Initialize(gizmo, line.Axis, line.Color))];
        if (lines.Count == 1)
            return;

        ScaleGlobal middle = AddHandle<ScaleGlobal>().Initialize(gizmo, HandleBase.GetVectorFromAxes(gizmo.axes), Color.White);
        foreach (ScaleAxis line in lines)
        {
            middle.InteractionStart += () => line.SetColor(HandleBase.Highlight);
            middle.InteractionUpdate += delta => line.delta = delta;
            middle.InteractionEnd += () =>
            {
                line.SetDefaultColor();
                line.delta = 0f;
            };
        }
    }
}
