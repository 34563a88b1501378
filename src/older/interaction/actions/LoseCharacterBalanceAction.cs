/// <summary>Knocks a character over.</summary>
public sealed class LoseCharacterBalanceAction : NamedAction
{
    [Authored] internal RagdollCharacterController _characterController = null!;

    public override string ActionName => "RAGDOLL";

    /// <summary>
    /// Leaves CurrentState as it was, so each call reaches the controller again.
    /// </summary>
    public override void DoAction() => _characterController.LoseBalanceByRagdoll();
}
