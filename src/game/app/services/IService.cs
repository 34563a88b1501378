namespace CodeBase.Infrastructure.Services;

/// <summary>A global service that start-up initialises and then waits for.</summary>
public interface IService
{
    event Action? Initialized;

    bool IsInitialized { get; }

    void Initialize();
}
