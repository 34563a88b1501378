/*
 * Picks one of two input components by the Input field when created, and disables the others;
 * changing the field later has no effect until SetInputType runs again.
 */
namespace HelicopterPhysics.Inputs;

public enum InputType { PC, XBOX }

/// <summary>Chooses which of the inputs beside it flies the helicopter.</summary>
public sealed class InputController : Component
{
    public InputType Input;

    public BaseHeliInput CurrentInput { get; private set; } = null!;

    public void SetInputType()
    {
        CurrentInput = Input == InputType.XBOX ? Require<XboxHeliInput>() : Require<KeyboardHeliInput>();
        GetAll<BaseHeliInput>().ForEach(input => input.IsEnabled = input == CurrentInput);
    }

    protected override void WhenCreated() => SetInputType();
}
