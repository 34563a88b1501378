using Tarnwick.Engine.Rendering;

/// <summary>The spray of a bubble that pops: the bigger the bubble, the more drops.</summary>
internal static class BubbleBurst
{
    public static void Play(ParticleEmitter? template, Transform bubble, float dropsPerSize)
    {
        if (template is null)
            return;

        ParticleEmitter burst = template.Instantiate(bubble.Position, Quaternion.Identity);
        burst.Burst = (int)(bubble.LocalScale.X * dropsPerSize);
        burst.Play();
    }
}
