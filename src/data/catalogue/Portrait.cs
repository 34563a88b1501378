namespace Tarnwick.Data;

/// <summary>How the picture on a card is taken.</summary>
public sealed record Portrait
{
    /// <summary>Builds what is shown, when that is not simply the template. Only its meshes are used.</summary>
    public Func<SceneObject>? Subject { get; init; }

    /// <summary>The pitch, yaw and roll of the camera, which moves so that the subject fills a square picture.</summary>
    public Vector3 Angles { get; init; } = new(18f, 215f, 0f);

    /// <summary>Instead, a fixed camera that takes a wide picture with the sky behind it.</summary>
    public Pose? View { get; init; }

    /// <summary>In pixels.</summary>
    public int ViewWidth { get; init; } = 640;
}
