/*
 * Rounds a slider's value to tenths, shows it in the label and passes it to Menu_Dictionary_Unit
 * under the object's key. On creation the key is settled first, since the initial value is sent
 * under it at once. Only then does the object hand itself to the dictionary and listen for
 * changes.
 */
namespace Pelloran.Ironrut;

using System.Globalization;
using Tarnwick.Engine.UI;

/// <summary>Sets the attack or defence multiplier for one place in a battle, in tenths.</summary>
public class Menu_Slider_Unit : Component
{
    public const int Attack = 0;
    public const int Defence = 1;

    private const float StepsInOne = 10f;

    public Slider This_Slider = null!;
    public Label? Value_Text;

    /// <summary>The object's name, unless given.</summary>
    public string Key_Name = "";

    public int Type = Attack;
    public float Initial_Value;

    public void On_Value_Changed(float value)
    {
        // Ties go to the even tenth: 0.25 gives 2.5, then 2, then 0.2. The lines below read the
        // slider again, so label and dictionary get the value it holds.
        This_Slider.SetQuietly(MathF.Round(value * StepsInOne) / StepsInOne);
        Value_Text?.Text = This_Slider.Value.ToString(CultureInfo.InvariantCulture);
        Menu_Dictionary_Unit.Instance?.Update_Slider_Disctionary(Type, Key_Name, This_Slider.Value);
    }

    protected virtual void Send_Reference()
    {
        if (Type == Attack)
            Menu_Dictionary_Unit.Instance?.Get_Attack_Slider_Script(this);
        else if (Type == Defence)
            Menu_Dictionary_Unit.Instance?.Get_Defence_Slider_Script(this);
    }

    protected override void WhenCreated()
    {
        This_Slider ??= Require<Slider>();
        if (Key_Name.Length == 0)
            Key_Name = SceneObject.Name;

        On_Value_Changed(Initial_Value);
        Send_Reference();
        This_Slider.ValueChanged += On_Value_Changed;
    }
}
