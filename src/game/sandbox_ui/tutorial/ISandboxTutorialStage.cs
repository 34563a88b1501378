namespace CodeBase.UI;

/// <summary>One step of a guided tutorial.</summary>
public interface ISandboxTutorialStage
{
    event Action<ISandboxTutorialStage>? StageCompleted;

    void StartStage();

    void EndStage();
}
