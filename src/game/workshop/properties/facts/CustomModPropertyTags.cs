/*
 * Cuts a mod's tags to the limit, then fits a growing pool of views to them. The pool is kept
 * between calls and only ever grows, so spare views are hidden rather than destroyed.
 */
namespace CodeBase.UI;

using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Shows a mod's tags, making more views of the first as it needs them.</summary>
public sealed class CustomModPropertyTags : IModProperty
{
    /// <summary>0 shows them all.</summary>
    [Authored] internal int _tagLimit;
    [Authored] internal TagView? _tagTemplate;
    [Authored] internal SceneObject? _noTagsActive;
    [Authored] internal SceneObject? _tagsActive;

    private List<TagView>? _tags;

    public void Show(Mod? mod)
    {
        // A limit of 3 keeps the first three of five tags. A null mod gives an empty list.
        List<string> shown = [.. mod?.Tags.Take(_tagLimit > 0 ? _tagLimit : int.MaxValue) ?? []];
        _noTagsActive?.SetActive(shown.Count == 0);
        _tagsActive?.SetActive(shown.Count > 0);
        if (_tagTemplate is null)
            return;

        // The template is itself view 0, so three tags need only two clones.
        _tags ??= [_tagTemplate];
        while (_tags.Count < shown.Count)
            _tags.Add(SceneDirector.SceneContainer.Instantiate(_tagTemplate, _tagTemplate.Transform.Parent));

        // Going from five tags to two hides views 2 to 4 and blanks their text.
        foreach ((int index, TagView view) in _tags.Index())
        {
            view.SceneObject.SetActive(index < shown.Count);
            view.Show(shown.ElementAtOrDefault(index) ?? "");
        }
    }
}
