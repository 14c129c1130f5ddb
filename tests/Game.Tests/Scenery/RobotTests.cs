/*
 * Follows a robot through idling, a collected diamond and the end of its activity. `Look` reads
 * the two things it shows: the animation number given to the animator, and the vertical texture
 * offset of its face.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the robot that reacts to the run.</summary>
public class RobotTests : RunTest
{
    [Fact]
    public void ARobotYawnsCheersForTheDiamondsOfItsLevelAndStopsWhenItIsGone()
    {
        Show(new TestCourse(9, 2));
        var face = new SceneObject("Face");
        var picture = face.Add<MeshRenderer>(static renderer => renderer.SharedMaterial = new(Shaders.Unlit));
        var figure = World.Add(new SceneObject("Robot")).Add<Animator>();
        var robot = figure.SceneObject.Add<RoboController>(made => (made.roboAnimations, made.faceObj) = (figure, face));
        Host.Step();
        robot.InitEvents();
        // The second call must not register the robot twice. If one registration were left after
        // it is switched off, the last diamond would still change its face.
        robot.InitEvents();

        robot.SwitchAnimation((int)RoboAnimation.idle);
        Assert.Equal((RoboAnimation.idle, 0), Look());
        // After 5.5 s without a change the robot yawns, and 2.5 s later it is back to idling on
        // its own.
        Host.RunFor(5.5);
        Assert.Equal((RoboAnimation.afkIdle, 0.75f), Look());
        Host.RunFor(2.5);
        Assert.Equal((RoboAnimation.idle, 0), Look());

        Level.OnDiamontCollected.Raise();
        robot.SwitchAnimation((int)RoboAnimation.move);
        // The cheering face outlasts the change of animation and goes after its own time.
        Assert.Equal((RoboAnimation.move, 0.75f), Look());
        Host.RunFor(2);
        Assert.Equal((RoboAnimation.move, 0), Look());

        // Outside a run, a jump is shown with the animation for death.
        robot.SwitchAnimation((int)RoboAnimation.jumpUp);
        Assert.Equal((RoboAnimation.death, 0), Look());
        robot.SceneObject.IsActive = false;
        Level.OnDiamontCollected.Raise();
        Assert.Equal((RoboAnimation.death, 0), Look());

        (RoboAnimation, float) Look() => ((RoboAnimation)figure.GetInt("animationType"), picture.Material.TextureOffset.Y);
    }
}
