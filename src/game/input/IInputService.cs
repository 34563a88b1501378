namespace CodeBase.Infrastructure.Services;

/// <summary>Hands out the one action set that all controllers, tools and cameras share.</summary>
public interface IInputService
{
    InputData InputData { get; }
}
