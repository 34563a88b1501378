namespace CodeBase.Gameplay.Crafts;

using System.Text.Json.Serialization;

/// <summary>A vector as a craft file holds it.</summary>
[method: JsonConstructor]
public sealed record Vector3Serializable(float x, float y, float z)
{
    public Vector3Serializable(Vector3 vector)
        : this(vector.X, vector.Y, vector.Z)
    {
    }

    public Vector3 GetVector3() => new(x, y, z);
}
