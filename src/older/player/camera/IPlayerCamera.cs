using Tarnwick.Engine.Rendering;

/// <summary>A camera rig that looks at whatever hands it an observe setup.</summary>
public interface IPlayerCamera
{
    event Action<ObserveSetup>? ObserveSetupChanged;

    Transform Root { get; }

    Transform CameraRoot { get; }

    Camera Camera { get; }

    /// <summary>The point ahead of the camera at which characters look and aim.</summary>
    Transform Target { get; }

    ObserveSetup CurentObserveSetup { get; }

    /// <summary>Look input from outside the action map.</summary>
    void LookInput(Vector2 input);

    /// <summary>For every setup that has no field of view of its own.</summary>
    void SetFieldOfView(float degrees);

    void SetObserveSetup(ObserveSetup observeSetup);

    void ResetObserveSetup();
}
