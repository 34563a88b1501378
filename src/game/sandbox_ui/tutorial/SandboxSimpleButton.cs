namespace CodeBase.UI;

/// <summary>A stage on a button of the template.</summary>
public sealed class SandboxSimpleButton : SandboxTutorialButtonBase
{
    [Authored] internal UIButton _button = null!;

    protected override UIButton? ApplyButton() => _button;
}
