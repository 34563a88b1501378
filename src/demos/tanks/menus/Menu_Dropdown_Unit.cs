namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Chooses the tank for one place in a battle, and stays beside that place's symbol on the map.</summary>
public class Menu_Dropdown_Unit : Component
{
    public Dropdown This_Dropdown = null!;
    public Label? Title_Text;

    /// <summary>The object's name, unless given.</summary>
    public string Key_Name = "";

    /// <summary>A gap leaves the place empty. A template is offered by its name up to the first underscore.</summary>
    public SceneObject?[] Prefabs_Array = [];

    public int Default_Value;
    public Transform? Symbol_Transform;

    /// <summary>Metres ahead of the symbol.</summary>
    public float Offset;

    public SceneObject? Chosen
    {
        get => Prefabs_Array.ElementAtOrDefault(This_Dropdown.Value);
        internal set => This_Dropdown.Value = Array.IndexOf(Prefabs_Array, value) is >= 0 and int index ? index : This_Dropdown.Value;
    }

    public void On_Value_Changed() => Menu_Dictionary_Unit.Instance?.Update_Tank_Disctionary(Key_Name, Chosen);

    protected virtual void Setup_Dropdown()
    {
        This_Dropdown.SetOptions(Prefabs_Array.Select(template => template?.Name.Split('_')[0] ?? "Empty"));
        if (Default_Value < Prefabs_Array.Length)
            This_Dropdown.Value = Default_Value;
    }

    protected override void WhenCreated()
    {
        This_Dropdown ??= Require<Dropdown>();
        Setup_Dropdown();
        Title_Text?.Text = SceneObject.Name;
        if (Key_Name.Length == 0)
            Key_Name = SceneObject.Name;

        Menu_Dictionary_Unit.Instance?.Get_Dropdown_Script(this);
        This_Dropdown.ValueChanged += _ => On_Value_Changed();
    }

    protected override void AfterUpdates()
    {
        if (Symbol_Transform is { } symbol && Camera.Main is { } view)
            Transform.PutAt(view.WorldToScreen(symbol.Position + symbol.Forward * Offset).XY);
    }
}
