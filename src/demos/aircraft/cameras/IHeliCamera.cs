namespace HelicopterPhysics.Cameras;

/// <summary>A camera that places itself, once in each physics step.</summary>
public interface IHeliCamera
{
    void HandleCamera();
}
