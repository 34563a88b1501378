using Tarnwick.Toolkit.Puppets;

/// <summary>A character whose body is a puppet, as the older generation's are: all that weapons and blows need to know of one.</summary>
public interface IPuppetCharacter
{
    Puppet Puppet { get; }

    void LoseBalanceByRagdoll();

    /// <summary>Takes some of the puppet's pin weight for good, and lets whatever pulls at it be felt. A giant is not troubled.</summary>
    void Unsteady(float pinLoss);
}
