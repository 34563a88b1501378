namespace Tarnwick.Data.Posing;

/// <summary>One foot's part in a gait.</summary>
/// <param name="Foot">The bone that ends the leg.</param>
/// <param name="Phase">When in the cycle, 0 to 1, the foot is half-way through its time on the ground.</param>
/// <param name="Home">Where on the ground it stands at that moment, in the model's space.</param>
/// <param name="Yaw">The way it points then.</param>
public readonly record struct Footfall(string Foot, float Phase, Vector3 Home, float Yaw = 0f);
