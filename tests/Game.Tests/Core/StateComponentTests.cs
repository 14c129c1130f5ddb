/*
 * Builds single pieces of the stage, namely camera marks, a fading picture and a popup, and lets
 * simulated time pass between a trigger and its check. Most checks lie shortly before or after the
 * moment when a change should be complete.
 */
namespace Segno.Game.Tests;

/// <summary>Tests objects that change with the game state, and popups that close by themselves.</summary>
public class StateComponentTests : StageTest
{
    [Fact]
    public void TheCameraGoesToTheMarkOfTheState()
    {
        var camera = CameraHolder.INSTANCE!.MainCamera;
        Mark(GameState.MENU, 15);
        Mark(GameState.SETTINGS, 1);
        Game.ChangeState(GameState.MENU);
        Host.RunFor(0.5);
        var size = camera.OrthographicSize;
        // Half of the one second has passed, so the size is on its way to 15 and not yet there.
        Assert.InRange(size, 6, 14);

        // The camera continues from its current size, and needs half the usual time.
        Game.ChangeState(GameState.SETTINGS, new CameraStateParam(0.5f));
        Host.Step();
        Assert.InRange(camera.OrthographicSize, size - 2, size);
        // With the frame above, this is just over the half second that the factor 0.5 leaves of
        // the duration of 1.
        Host.RunFor(0.55);
        Assert.Equal(1, camera.OrthographicSize);
        Assert.Equal(new(1, 2, 3), CameraHolder.INSTANCE.Transform.LocalPosition);

        void Mark(GameState state, float orthographicSize)
        {
            var mark = new SceneObject("Mark");
            // The size also serves as the first coordinate, so the camera's position at the end,
            // (1, 2, 3), shows that it went to the mark of SETTINGS.
            mark.Transform.Position = new(orthographicSize, 2, 3);
            mark.Add<GameStateCameraController>(marker =>
            {
                marker.state = state;
                marker.orthographicSize = orthographicSize;
                marker.duration = 1;
                marker.AnimatePosition = true;
                marker.targetCamera = camera;
            });
            World.Add(mark);
        }
    }

    [Fact]
    public void ALevelFadesItsPictureAndTapsGoThrough()
    {
        var fade = World.Create("Panel/GamePlayFadeAnimation", World.Add(MakeCanvas()))!.Get<GamePlayFadeAnimator>()!;
        Host.Step();
        Assert.False(fade.IsShowed);
        var alphaAtCall = 0f;
        // The callback notes how visible the picture is when it is called. After 0.4 seconds it
        // has not run, and by 0.6 it has run with the picture fully visible.
        LevelsController.gamePlayFadeAnimatorShow.Raise(new(0.5f, 1, Color.White, () => alphaAtCall = fade.Alpha));
        Host.RunFor(0.4);
        // The press falls into the fade, and must still arrive as a tap instead of being caught by
        // the picture.
        Host.Press(new(360, 640));
        Host.Step();
        Assert.Equal((true, 0f), (Input.TapDown, alphaAtCall));
        Host.RunFor(0.2);
        Assert.Equal(1, alphaAtCall);
        Host.RunFor(1);
        Assert.False(fade.IsShowed);
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(1, 2, -1)]
    public void TheAnswerAboutPersonalDataIsKeptAsGiven(int button, int consent, int informed)
    {
        var popup = World.Create("Panel/ConsentPopup", World.Add(MakeCanvas()))!;
        Host.RunFor(0.5);
        // Buttons are chosen by their order in the popup. The first stores 1 and 1, the second 2
        // and -1, and both close the popup.
        Host.Click(popup.FindAll<Button>()[button].SceneObject);
        Host.RunFor(0.5);
        Assert.Equal((consent, informed, false), (Preferences.GetInt("UserConsent"), Preferences.GetInt("GDPRStayInformed"), popup.IsActive));
    }
}
