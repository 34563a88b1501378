namespace CodeBase.Gameplay.Crafts;

using System.Text.Json.Serialization;
using Tarnwick.Engine.Rendering;

/// <summary>A craft as its file holds it. Files come from other players too, so anything in here may be missing.</summary>
public sealed record VehicleCraftSaveData(string? SaveName, EntitySaveData?[]? EntitySaveDatas, ConnectSaveData?[]? ConnectionsSaveDatas)
{
    /// <summary>Stored beside the file rather than in it.</summary>
    [JsonIgnore]
    public Texture? PreviewTexture { get; init; }
}

/// <summary>One part of a craft. Its save id only serves to match the ends of the connections.</summary>
public sealed record EntitySaveData(
    string? ResourceEntityID,
    string? InteractableObjectSaveID,
    Vector3Serializable? Position,
    Vector3Serializable? Rotation,
    object?[]? Parameters);

/// <summary>One connection of a craft. The first end carries the joint.</summary>
public sealed record ConnectSaveData(
    string? ConnectionParametersID,
    ConnectSaveData.ConnectData? FirstInteractableObjectSaveData,
    ConnectSaveData.ConnectData? SecondInteractableObjectSaveData)
{
    /// <summary>A point in the frame of a part's body.</summary>
    public sealed record ConnectData(string? InteractableObjectSaveID, Vector3Serializable? LocalPosition);
}
