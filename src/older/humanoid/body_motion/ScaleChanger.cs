/// <summary>Gives its object a random size along each axis whenever it is enabled.</summary>
public sealed class ScaleChanger : Component
{
    [Authored] internal Vector2 randomScaleRange;

    protected override void WhenEnabled() => Transform.LocalScale = new Vector3(Draw(), Draw(), Draw());

    private float Draw() => Chance.Range(randomScaleRange.X, randomScaleRange.Y);
}
