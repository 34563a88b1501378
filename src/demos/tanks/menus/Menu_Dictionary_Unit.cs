/*
 * Menu controls register themselves here, and their later changes are stored by key in three
 * dictionaries. When the menu scene has loaded, Control_Menu_Components matches controls and
 * dictionaries; when the battle has loaded, Overwrite_Values writes the choices into its spawn
 * controllers. The object outlives both scenes, and on a return to the menu the newly created one
 * takes over the dictionaries and destroys the earlier one.
 */
namespace Pelloran.Ironrut;

/// <summary>
/// Carries what was chosen in a battle's menu into the battle, and back again. It must be created before the menu's controls, and it
/// goes when any third scene opens.
/// </summary>
public class Menu_Dictionary_Unit : SceneUnit<Menu_Dictionary_Unit>
{
    public const int NamedScene = 0;
    public const int PairedScene = 1;

    public int Scene_Type = NamedScene;
    public string Battle_Scene_Name = "";

    private readonly List<Menu_Dropdown_Unit> dropdownScriptsList = [];
    private readonly List<Menu_Slider_Unit> attackSliderScriptsList = [];
    private readonly List<Menu_Slider_Unit> defenceSliderScriptsList = [];
    private Dictionary<string, SceneObject?> tankDictionary = [];
    private Dictionary<string, float> attackMultiplierDictionary = [];
    private Dictionary<string, float> defenceMultiplierDictionary = [];
    private string birthplaceSceneName = "";
    private string battleSceneName = "";

    /// <summary>Until then the controls show their defaults, which must not replace what was chosen before.</summary>
    private bool isShown;

    public void Get_Dropdown_Script(Menu_Dropdown_Unit dropdown) => dropdownScriptsList.Add(dropdown);

    public void Get_Attack_Slider_Script(Menu_Slider_Unit slider) => attackSliderScriptsList.Add(slider);

    public void Get_Defence_Slider_Script(Menu_Slider_Unit slider) => defenceSliderScriptsList.Add(slider);

    /// <summary>
    /// Only keys that a dropdown has already entered are changed. A null template is stored too,
    /// and stands for an empty place.
    /// </summary>
    public void Update_Tank_Disctionary(string key, SceneObject? template)
    {
        if (isShown && tankDictionary.ContainsKey(key))
            tankDictionary[key] = template;
    }

    public virtual void Update_Slider_Disctionary(int type, string key, float value)
    {
        if (isShown && MultipliersOf(type) is { } multipliers && multipliers.ContainsKey(key))
            multipliers[key] = value;
    }

    protected virtual string Set_Battle_Scene_Name(string menuName) => BattleScenes.BattleOf(menuName);

    /// <summary>
    /// The dictionaries themselves are handed over, not copied, so the choices live on after the
    /// earlier object is destroyed.
    /// </summary>
    protected virtual void Copy_Values(Menu_Dictionary_Unit earlier) =>
        (tankDictionary, attackMultiplierDictionary, defenceMultiplierDictionary) =
            (earlier.tankDictionary, earlier.attackMultiplierDictionary, earlier.defenceMultiplierDictionary);

    protected virtual void Control_Menu_Components()
    {
        foreach (Menu_Dropdown_Unit dropdown in dropdownScriptsList)
        {
            // On a first visit the control's default becomes the entry. On a return the key is
            // already there, so TryAdd fails and the stored choice is put back into the control.
            if (!tankDictionary.TryAdd(dropdown.Key_Name, dropdown.Chosen))
                dropdown.Chosen = tankDictionary[dropdown.Key_Name];
        }

        foreach (Menu_Slider_Unit slider in attackSliderScriptsList.Concat(defenceSliderScriptsList))
        {
            // A slider of any type other than attack or defence has no dictionary and is passed
            // over.
            if (MultipliersOf(slider.Type) is { } multipliers && !multipliers.TryAdd(slider.Key_Name, slider.This_Slider.Value))
                slider.This_Slider.Value = multipliers[slider.Key_Name];
        }

        // This comes last, so that changes reported while the controls are being set are still
        // ignored.
        isShown = true;
    }

    protected virtual void Overwrite_Values()
    {
        // Inactive controllers are included, so that spawns which are switched on later in the
        // battle get their values too.
        foreach (Event_Controller_Unit spawn in Scene.FindAll<Event_Controller_Unit>(includeInactive: true)
            .Where(controller => controller.Event_Type == Event_Controller_Unit.SpawnTank))
        {
            // A key that was never entered leaves the scene's own tank, but a stored null replaces
            // it and empties the place.
            spawn.Prefab_Object = tankDictionary.GetValueOrDefault(spawn.Key_Name, spawn.Prefab_Object);
            spawn.Attack_Multiplier = attackMultiplierDictionary.GetValueOrDefault(spawn.Key_Name, spawn.Attack_Multiplier);
            spawn.Defence_Multiplier = defenceMultiplierDictionary.GetValueOrDefault(spawn.Key_Name, spawn.Defence_Multiplier);
        }
    }

    protected override void WhenCreated()
    {
        birthplaceSceneName = BattleScenes.CurrentName;
        // For a paired scene the name is derived, so "A_00_Hills_Menu" leads to "A_01_Hills";
        // otherwise the given name is used.
        battleSceneName = Scene_Type == PairedScene ? Set_Battle_Scene_Name(birthplaceSceneName) : Battle_Scene_Name;
        // An earlier object from the same menu means that the player has come back. Its values
        // must be taken before it is destroyed, and it goes at once so that it does not also
        // answer the load of this scene.
        if (Instance is { } earlier && earlier.birthplaceSceneName == birthplaceSceneName)
        {
            Copy_Values(earlier);
            earlier.SceneObject.DestroyNow();
        }

        base.WhenCreated();
        SceneObject.OutlivesScenes = true;
    }

    /// <summary>
    /// Paired with the removal in WhenDisabled, so that a destroyed object is not called when later
    /// scenes load.
    /// </summary>
    protected override void WhenEnabled() => SceneDirector.Loaded += WhenSceneLoaded;

    protected override void WhenDisabled() => SceneDirector.Loaded -= WhenSceneLoaded;

    /// <summary>
    /// The menu's name is tested first, so if both names were equal the scene would be treated as
    /// the menu.
    /// </summary>
    private void WhenSceneLoaded(SceneAsset scene)
    {
        if (scene.AssetName == birthplaceSceneName)
            Control_Menu_Components();
        else if (scene.AssetName == battleSceneName)
            Overwrite_Values();
        else
            SceneObject.Destroy();
    }

    private Dictionary<string, float>? MultipliersOf(int type) => type switch
    {
        Menu_Slider_Unit.Attack => attackMultiplierDictionary,
        Menu_Slider_Unit.Defence => defenceMultiplierDictionary,
        _ => null,
    };
}
