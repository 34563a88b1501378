/*
 * Creates a selector button under the given parent. The class name is passed to Create, so
 * renaming the class changes what is requested.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.UI.Windows;

public sealed partial class UIFactory
{
    public Task<UIStickmanSaveSelectorItemButton> CreateStickmanSaveSelectorItemButton(Transform parent) =>
        Create<UIStickmanSaveSelectorItemButton>(nameof(UIStickmanSaveSelectorItemButton), parent);
}
