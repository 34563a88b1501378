/*
 * Turns a pilot's raw controls into limited values and lever positions once per frame. A subclass
 * overrides the empty Handle methods to write the four inputs, and HandleInput then limits them
 * and moves the two levers. Engines and rotors read the results through the InputController beside
 * it.
 */
namespace HelicopterPhysics.Inputs;

/// <summary>A helicopter's controls. The throttle and the collective are levers: they stay where their inputs have pushed them.</summary>
public class BaseHeliInput : Component
{
    private const float SpoolSeconds = 3f;

    /// <summary>X tilts sideways and Y forwards.</summary>
    public Vector2 CyclicInput { get; protected set; }

    public float PedalInput { get; protected set; }

    public float ThrottleInput { get; protected set; }

    public float CollectiveInput { get; protected set; }

    public float StickyThrottle { get; private set; }

    public float StickyCollective { get; private set; }

    protected override void EachFrame() => HandleInput();

    protected virtual void HandleInput()
    {
        HandleThrottle();
        HandleCollective();
        HandleCyclic();
        HandlePedal();

        ThrottleInput = Maths.Clamp(ThrottleInput, -1f, 1f);
        CollectiveInput = Maths.Clamp(CollectiveInput, -1f, 1f);
        PedalInput = Maths.Clamp(PedalInput, -1f, 1f);
        CyclicInput = CyclicInput.ClampedTo(1f);

        // Limiting comes first, so an oversized input cannot speed the levers up. Full throttle
        // takes this one from 0 to 1 in 3 seconds, half throttle in 6.
        StickyThrottle = Maths.Clamp01(StickyThrottle + ThrottleInput * Clock.DeltaTime / SpoolSeconds);
        StickyCollective = Maths.Clamp01(StickyCollective + CollectiveInput * Clock.DeltaTime);
    }

    protected virtual void HandleThrottle() { }

    protected virtual void HandlePedal() { }

    protected virtual void HandleCollective() { }

    protected virtual void HandleCyclic() { }
}
