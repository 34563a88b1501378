/*
 * Shows one button per entity, and a placeholder if there are none. The first Show starts Fill,
 * which creates the buttons one by one; later calls only Init the kept ones, and Hide disposes of
 * their handlers and running downloads. Subclasses supply the entities and the way to create a
 * button.
 */
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>One list of the built-in workshop. Its buttons are made when it is first shown, and then kept.</summary>
public abstract class WorkshopListPanel<TEntity> : UIPanel where TEntity : ResourceEntity
{
    [Authored] internal Transform _root = null!;
    [Authored] internal UIPanel? _noItemsPanel;

    private readonly List<WorkshopItemButton<TEntity>> _buttons = [];

    private bool _isFilled;

    protected StaticDataService StaticData { get; private set; } = null!;

    protected UIFactory Factory { get; private set; } = null!;

    protected abstract List<TEntity> Entities { get; }

    public void Construct(StaticDataService staticDataService, UIFactory uiFactory) =>
        (StaticData, Factory) = (staticDataService, uiFactory);

    public override void Show()
    {
        base.Show();
        _noItemsPanel?.SetShown(Entities.Count == 0);
        // On the first showing there are none yet, and Fill does this for each as it is made.
        _buttons.ForEach(button => button.Init());
        if (!_isFilled)
            Fill().Unawaited();
    }

    public override void Hide()
    {
        _buttons.ForEach(button => button.Dispose());
        _noItemsPanel?.Hide();
        base.Hide();
    }

    protected abstract Task<WorkshopItemButton<TEntity>> CreateButton(TEntity entity);

    private async Task Fill()
    {
        // Set before the first await, so a Show during the filling does not start another.
        _isFilled = true;
        foreach (TEntity entity in Entities)
        {
            // Each creation is awaited before the next, so the buttons keep the order of Entities.
            _buttons.Add(await CreateButton(entity));
            _buttons[^1].Init();
        }
    }
}
