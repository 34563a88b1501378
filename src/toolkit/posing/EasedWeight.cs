namespace Tarnwick.Toolkit.Posing;

/// <summary>A weight from 0 to 1 that is set at once and shown gradually.</summary>
public sealed class EasedWeight
{
    private const float ChangePerSecond = 6f;

    private float _reached;

    public float Weight { get; set; }

    public float Shown => _reached * _reached * (3f - 2f * _reached);

    public void Advance(float seconds) => _reached = Maths.MoveTowards(_reached, Maths.Clamp01(Weight), ChangePerSecond * seconds);
}
