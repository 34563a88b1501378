using CodeBase.Infrastructure.Systems.Player.Controllers;

/// <summary>For a plain entity that takes no input. Nothing makes one.</summary>
public sealed class InteractableObjectController : ControllerBase;
