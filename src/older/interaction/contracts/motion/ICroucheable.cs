/// <summary>Something that can crouch.</summary>
public interface ICroucheable
{
    event Action<bool>? CrouchChanged;

    bool CrouchBlocked { get; set; }

    void Crouch(bool isCrouching);

    /// <summary>
    /// Takes no stance, so the outcome hangs on the current one.
    /// </summary>
    void SwitchCrouch();
}
