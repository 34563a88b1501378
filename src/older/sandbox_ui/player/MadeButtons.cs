/// <summary>The buttons that a panel has had made. One that arrives after the panel was cleared is thrown away.</summary>
internal sealed class MadeButtons<TButton> where TButton : Component
{
    private int _timesCleared;

    public List<TButton> All { get; } = [];

    public async Task Add<TItem>(IEnumerable<TItem> items, Func<TItem, Task<TButton?>> make)
    {
        int timesCleared = _timesCleared;
        foreach (TItem item in items)
        {
            TButton? button = await make(item);
            if (button is null || timesCleared != _timesCleared)
            {
                button?.SceneObject.Destroy();
                return;
            }

            All.Add(button);
        }
    }

    public void Clear()
    {
        _timesCleared++;
        All.ForEach(button => button.SceneObject.Destroy());
        All.Clear();
    }
}
