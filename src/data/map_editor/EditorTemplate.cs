/*
 * Assembles the object that runs the map editor: a controller with a free camera, and four child
 * objects that each carry one tool. Build makes the controller first, because three of the tools
 * keep a reference to it, and then gives it the list of tools. The spawner and painter need helper
 * objects, such as a ghost or a pointer ring, and have methods of their own, which also tie their
 * events to sounds and effects.
 */
namespace Tarnwick.Data.Maps;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Gameplay.MapEditor;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sandbox;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.UI;

/// <summary>The map editor's controller, with its free camera and its four tools.</summary>
internal static class EditorTemplate
{
    /// <summary>As far as one sees a shape, since builders fly high to look at the whole.</summary>
    private const float Reach = 100f;

    /// <summary>
    /// Denser than the sandbox's and ruled in metres, so that a shape's sides and size can be told while it is a preview.
    /// </summary>
    private static Material GhostMaterial => new()
    {
        Color = Theme.Info.WithAlpha(0.5f),
        Texture = MapMaterials.Of(MapMaterials.Basic).Texture,
        Blending = Blending.Transparent,
        VertexColors = VertexColorUse.Ignored,
        OutlineWidth = 3f,
        OutlineColor = Color.White,
    };

    /// <summary>
    /// Returns a new, separate controller object on each call, with the grid floor and the day sky
    /// as its defaults.
    /// </summary>
    public static SceneObject Build()
    {
        var root = new SceneObject("Map editor");
        MapEditorController editor = root.Add(new MapEditorController
        {
            _buildInteractable = SandboxTemplate.AddFreeCamera(root),
            DefaultFloorMaterial = MapMaterials.GridFloor,
            DefaultSkyboxMaterial = MapSkies.Day,
        });
        // The tools stand in the same order as the buttons of the editor's tool bar: build, paint,
        // ground, sky. The painter is the one that gets no reference to the controller.
        editor._tools =
        [
            AddSpawnerTool(root.AddChild("Spawner tool"), editor),
            AddPainterTool(root.AddChild("Painter tool")),
            root.AddChild("Floor tool").Add(new MapEditorFloorTool { _mapEditorController = editor }),
            root.AddChild("Sky tool").Add(new MapEditorSkyboxTool { _mapEditorController = editor }),
        ];
        return root;
    }

    /// <summary>
    /// Builds the tool that places shapes and objects. The ghost, the icon holder and the plumb
    /// line all hang from one ghost root, so they move and hide together with it.
    /// </summary>
    private static MapEditorSpawnerTool AddSpawnerTool(SceneObject holder, MapEditorController editor)
    {
        SceneObject ghostRoot = holder.AddChild("Ghost root");
        InteractableObjectGhost ghost = SandboxTemplate.AddGhost(ghostRoot);
        // Replaces the look that AddGhost gave. GhostMaterial builds a new material at each read,
        // so this ghost shares its material with no other.
        ghost._defaultMaterial = GhostMaterial;
        SceneObject icon = ghostRoot.AddChild("Icon holder");
        MapEditorSpawnerTool tool = holder.Add(new MapEditorSpawnerTool
        {
            _mapEditorController = editor,
            _ghostRoot = ghostRoot,
            _ghost = ghost,
            _itemIconRoot = icon,
            _itemIconRenderer = MapSpawners.AddPicture(icon),
            _lineRenderer = ToolLooks.AddPlumbLine(ghostRoot),
            _layerMask = GameLayers.Placement,
            _distance = Reach,
            _triggersMask = LayerMask.Of(Layers.BuildTrigger),
        });

        // Spawning and deleting give the same puff at the place the event reports and differ only
        // in sound. The handlers are static and ignore the tool they are passed.
        tool._spawned.Wire(tool, static (_, place) => SandboxTemplate.Poof(place, InterfaceSounds.Spawn));
        tool._deleted.Wire(tool, static (_, place) => SandboxTemplate.Poof(place, InterfaceSounds.Remove));
        return tool;
    }

    /// <summary>
    /// Builds the tool that paints shapes. The ring is a child of the pointer, and the tool
    /// receives both, so it can move or hide the ring apart from the pointer.
    /// </summary>
    private static MapEditorPainterTool AddPainterTool(SceneObject holder)
    {
        SceneObject pointer = holder.AddChild("Pointer");
        MeshVisual ring = Shapes.Torus(0.16f, 0.015f, sides: 32).Glow(Theme.Accent).AddAsChild(pointer, "Target");
        // The ring is a marker, so it should not darken the surface being aimed at.
        ring.CastsShadows = false;
        MapEditorPainterTool tool = holder.Add(new MapEditorPainterTool
        {
            _pointer = pointer,
            _targetRoot = ring.SceneObject,
            _layerMask = GameLayers.Placement,
            _distance = Reach,
        });
        // Reuses the spawn sound at a random pitch from 1.4 to 1.6, so that painting sounds
        // different from placing and repeated strokes do not sound identical.
        tool._painted.Wire(tool, static (_, place) => EffectPool.PlaySound(InterfaceSounds.Spawn, place, pitch: Chance.Range(1.4f, 1.6f)));
        return tool;
    }
}
