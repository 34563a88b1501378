/*
 * Writes the length of the ball's velocity into a label each frame, so 3.42 reads 3.4 in any
 * locale.
 */
using System.Globalization;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;

/// <summary>Shows how fast the test ball rolls.</summary>
public sealed class UITestBallControllerWindow : UIControllerWindow
{
    [Authored] internal Label _ballSpeed = null!;

    private TestBallController _controller = null!;

    public void Construct(TestBallController controller) => _controller = controller;

    protected override void EachFrame()
    {
        // Once the ball or its body is gone, the last text stays.
        if (_controller.TestBall.IfAlive()?.Rigidbody is { } ball)
            _ballSpeed.Text = MathF.Round(ball.Velocity.Length(), 1).ToString(CultureInfo.InvariantCulture);
    }
}
