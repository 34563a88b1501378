namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>A tool for making templates: puts a tank's hull and running gear on their layers.</summary>
public sealed class Utility_Update_Layer_Settings_Unit : Component
{
    public void Update_Layer_Settings()
    {
        GetInChildren<Body>(includeInactive: true)?.SceneObject.Layer = LayerUtility.PhysicalObjectLayer;
        foreach (RunningGearUnit gear in GetAllInChildren<RunningGearUnit>(includeInactive: true))
        {
            foreach (SceneObject part in gear.Transform.Tree().Select(node => node.SceneObject))
                part.Layer = gear.LayerFor(part) ?? part.Layer;
        }
    }
}
