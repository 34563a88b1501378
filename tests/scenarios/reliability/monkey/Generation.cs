namespace Tarnwick.Scenarios.Reliability;

using Tarnwick.Engine.Input;

/// <summary>What the monkey has to know of a game, where the current one and the older one differ.</summary>
internal abstract class Generation
{
    private const int StepsToAVehicle = 6;

    public abstract bool IsInMainMenu { get; }

    /// <summary>A scene is on its way, or is still behind its cover.</summary>
    public abstract bool IsLoading { get; }

    /// <summary>The player has a body here, and can fly and respawn.</summary>
    public abstract bool IsInSandbox { get; }

    public abstract bool IsFlying { get; }

    /// <summary>The entity that the player controls in a sandbox, or in a map that is being tried.</summary>
    public abstract Component? Bound { get; }

    public abstract Component? OwnBody { get; }

    /// <summary>None in a scene that is not saved.</summary>
    public abstract Visit? Visit { get; }

    /// <summary>This visit began with a save, and all of that stands.</summary>
    public abstract bool HasRestoredASave { get; }

    public abstract IEnumerable<Component> LivingPeople { get; }

    /// <summary>Does what no player could, so that the main menu leads to every place.</summary>
    public abstract void GetReadyInTheMenu();

    public abstract bool HasSomethingToDo(bool seesAControl);

    /// <summary>The hips of a person.</summary>
    public abstract Vector3 MiddleOf(Component entity);

    public abstract bool IsOnItsFeet(Component entity);

    /// <summary>Puts any entry of the catalogue there, and may put the player into it. Gives its name.</summary>
    public abstract string Drop(Vector3 spot, Random random);

    public abstract IEnumerable<(string Name, Action Befall)> FatesOf(Component entity);

    /// <summary>Undoes Freeze and slow motion.</summary>
    public abstract void LetTimeRun();

    public abstract void ClearAll();

    /// <summary>Walks up to something, and presses the key that gets into it after every step.</summary>
    protected void WalkInto(PlayedGame game, Transform target, Key key)
    {
        Component? walker = Bound;
        for (int step = 0; step < StepsToAVehicle && target.IsAlive() && Bound == walker && Cursor.IsCaptured; step++)
        {
            (Vector3 now, Vector3 wanted) = (game.View.Angles, Quaternion.Looking(target.Position - game.View.Position).Angles);
            game.Look(Maths.DeltaAngle(now.Y, wanted.Y), Maths.DeltaAngle(now.X, wanted.X));
            game.Hold(Key.W, seconds: 0.25f);
            game.Press(key);
        }
    }
}
