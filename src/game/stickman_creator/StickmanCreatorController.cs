namespace CodeBase.Infrastructure.Systems.Player.Controllers;

/// <summary>
/// The player as the stickman creator. It flies nothing: it keeps a stickman on show and passes the window's commands on.
/// </summary>
public sealed class StickmanCreatorController : EntityController<StickmanCreator>
{
    public StickmanCreator Creator => Entity;

    public void Create() => Creator.Create();

    public void Import() => Creator.Import();

    public StickmanSave? Save() => Creator.Save();

    public void Load(StickmanSave save) => Creator.Load(save);

    public void TryTakeControl()
    {
        if (Creator.ActiveStickman is not { } stickman)
        {
            Log.Info("Creator has no active stickman to take control of.");
            return;
        }

        Log.Info($"Creator has active stickman: {stickman}");
        RequestControlOf(stickman);
    }

    /// <summary>Whatever the stickman went through while it was played, the creator shows a fresh one.</summary>
    protected override void TakeOver()
    {
        Creator.TryDestroyActiveStickman();
        if (Creator.StickmanId != Guid.Empty)
            Creator.TryCreateActiveStickman().Unawaited();
    }
}
