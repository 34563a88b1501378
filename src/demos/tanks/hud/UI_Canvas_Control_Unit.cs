namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>Shows and hides its canvas at the press of a key or a button.</summary>
public sealed class UI_Canvas_Control_Unit : Component
{
    public void Button_Push()
    {
        Canvas thisCanvas = Require<Canvas>();
        thisCanvas.IsEnabled = !thisCanvas.IsEnabled;
    }

    protected override void EachFrame()
    {
        if (Keyboard.WentDown(General_Settings_Unit.Switch_Canvas_Key))
            Button_Push();
    }
}
