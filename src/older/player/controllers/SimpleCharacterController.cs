namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;

/// <summary>Only follows a character with the camera, until its mind is given back: such a character reads its own input.</summary>
public sealed class SimpleCharacterController(InputService inputService, IPlayer player, ISimpleCharacter simpleCharacter)
    : CapabilityController(inputService, player)
{
    public ISimpleCharacter SimpleCharacter => simpleCharacter;

    public override void Init()
    {
        Camera.SetObserveSetup(simpleCharacter.TPPSetup);
        OnPerformed(Input.Humanoid.BreakControll, GiveMindBack);
    }
}
