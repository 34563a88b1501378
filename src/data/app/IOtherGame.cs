namespace Tarnwick.Data;

using CodeBase.Infrastructure.Installers;
using Tarnwick.Toolkit.Graphs;

/// <summary>What a launch may start in place of the game that the menu leads to.</summary>
public interface IOtherGame
{
    /// <summary>Puts its content into the catalogues, beside that of the current game.</summary>
    void Register();

    /// <summary>Builds the first scene.</summary>
    void Boot();

    /// <summary>Adds its global services, and gives the steps that start them.</summary>
    GraphNode[] AddServices(SceneObject application, GlobalServicesInstaller current);
}
