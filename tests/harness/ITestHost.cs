namespace Tarnwick.Testing;

/// <summary>Whatever shows a test to a person. Headless runs have none; the tour supplies a real window.</summary>
public interface ITestHost
{
    /// <summary>An engine has started, and nothing is in it yet.</summary>
    void EngineStarted();

    /// <summary>A frame has been simulated.</summary>
    void FrameEnded();

    /// <summary>Draws the world as it is now and keeps the picture under that name.</summary>
    void TakePicture(string name);

    void EngineStopping();
}
