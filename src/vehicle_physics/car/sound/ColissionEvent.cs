namespace Kestrow;

using Tarnwick.Engine.Audio;

/// <summary>The sound of meeting something on certain layers, at a strength from the least up to but not including the most.</summary>
public readonly record struct ColissionEvent(
    SoundClip? AudioClip, LayerMask CollisionMask, float MinMagnitudeCollision, float MaxMagnitudeCollision)
{
    internal bool Matches(int layer, float strength) =>
        CollisionMask.Contains(layer) && strength >= MinMagnitudeCollision && strength < MaxMagnitudeCollision;
}
