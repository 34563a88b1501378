/// <summary>The buttons that a panel has had made.</summary>
internal sealed class MadeButtons<TButton> where TButton : Component
{
    public List<TButton> All { get; } = [];

    /// <summary>
    /// Awaits each button before it starts the next, so the buttons keep the order of the items.
    /// </summary>
    public async Task Add<TItem>(IEnumerable<TItem> items, Func<TItem, Task<TButton>> make)
    {
        foreach (TItem item in items)
            All.Add(await make(item));
    }

    public void Clear()
    {
        // Destroyed before the list is emptied, which holds the references to them.
        All.ForEach(button => button.SceneObject.Destroy());
        All.Clear();
    }
}
