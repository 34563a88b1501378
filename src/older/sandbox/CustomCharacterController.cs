using CodeBase.Infrastructure.Systems.Player.Controllers;

/// <summary>For a custom character that takes no input. Nothing makes one.</summary>
public sealed class CustomCharacterController : ControllerBase
{
    public override string Name => "CUSTOM CHARACTER";
}
