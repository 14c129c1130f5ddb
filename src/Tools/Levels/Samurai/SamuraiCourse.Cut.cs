using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sword cuts, some of which split the screen.
internal sealed partial class SamuraiCourse
{
    // Half of the gap that a cut leaves, as a share of the screen.
    private const float Gap = 0.003f;

    // Height on the screen of the horizontal cut, from 0 to 1.
    private const float Horizon = 0.79f;

    // X coordinate at which a blade waits for its cut.
    private const float Outside = 9;

    // Height of the sword that thrusts across the screen.
    private const float InSight = 4.25f;

    // Adds all sword cuts except the last one. Two of them split the screen for a while.
    private void CutThePicture()
    {
        var (first, turn, second) = (course.Phrase(4), course.Bar(19), course.Bar(31));
        var (left, right, night) = (new Rect(0, 0, 0.5f - Gap, 1), new Rect(0.5f + Gap, 0, 0.5f - Gap, 1), new Color(0.1f, 0.09f, 0.12f));
        Split(first, turn, left, right, new(0, -2.4f, 0), night);
        Split(second, course.Phrase(8), new(0, 0, 1, Horizon), new(0, Horizon + 2 * Gap, 1, 1 - Horizon - 2 * Gap),
            new(3, 0, 0), Palette.Read("#DE3A2C"), isMirrored: true);
        ShowTheStars(first, turn);
        Flash(first, 90);
        Flash(turn, 90);
        Flash(second, 0, height: 1.6f);
    }

    // Shows stars in the night beside the first cut, and again after the last blow.
    private void ShowTheStars(double from, double to)
    {
        var skies = new SceneObject("Skies", course.Root);
        var sky = skies.Add<SkyboxIngameChanger>(skies => skies.toChangeSkybox = [paints.Stars, paints.Afterglow]);
        skies.Calls(from, sky, nameof(sky.ChangeSkybox), nameof(sky.ResetSkybox), 0);
        // Only the camera of the night shows the sky. Day keeps the colour of the paper.
        var day = skies.Add<CameraFlagChange>();
        skies.Calls(from + 0.01, day, nameof(day.ChangeCameraFlagToSolid));
        skies.Calls(to, sky, nameof(sky.ResetSkybox));
        skies.Calls(course.Song.End, sky, nameof(sky.ChangeSkybox), argument: 1);
    }

    // Splits the screen. A second camera draws the part `rest`, which slides into place along the cut and can be mirrored.
    private void Split(double from, double to, Rect kept, Rect rest, Vector3 slip, Color air, bool isMirrored = false)
    {
        var piece = new SceneObject("Cut", course.Root);
        piece.Add<Foreground>();
        var eye = piece.Part("Eye", default);
        eye.Add<Camera>(camera =>
        {
            camera.Order = 1;
            camera.Background = air;
            camera.Clear = isMirrored ? CameraClear.Color : CameraClear.Sky;
        });
        eye.Add<offsetCam>(cut => (cut.cut, cut.r, cut.mirror) = (true, rest, isMirrored));
        eye.Add<CameraRenderSettings>(look =>
        {
            look.fogEnabled = true;
            look.fogColor = air;
            look.fogStartDistance = -4;
            look.fogEndDistance = 96;
            look.ambientLight = Color.White;
        });
        eye.Add<SplitView>(split => (split.Kept, split.Slip) = (kept, slip));
        piece.SwitchesOn(eye, from, to);
    }

    // A sword thrusts across the screen above the phoenix. The sun and the two swordsmen are reflected in its steel.
    private void ThrustTheSword(SceneObject stage)
    {
        const float left = -22, right = 24;
        var (from, to) = (course.Bar(23), course.Phrase(6));
        var seconds = (float)(to - from) + 0.4f;
        // The steel shows the picture upside down.
        var eye = stage.Part("Eye on the duel", default, new(2, -6, 180)).Add<Camera>(static camera =>
            (camera.Order, camera.FieldOfView, camera.Background) = (-2, 28, Palette.Read("#F3EFE7")));
        // The mirror is an object of its own, because it moves to the camera rig during a run.
        course.Put(new SceneObject("Mirror"), course.On(from)).Add<CameraMirror>(mirror =>
        {
            mirror.MirrorCamera = eye;
            mirror.MirrorMat = paints.Mirror;
            mirror.TextureSize = 800;
        });
        var piece = new SceneObject("Sword");
        piece.SwitchesOn(eye.SceneObject, from - 0.4, to + 0.2);

        var hand = piece.Part("Hand", default);
        hand.Add<Foreground>();
        hand.Part("Sword", new(left, InSight, 9)).Part("Turned", default, new(0, 0, 3)).Take(Katana.Build(paints));
        // The sword almost stops until the next phrase.
        var thrust = Clips.Once("Thrust", seconds, ("Sword", "LocalPosition.X", [(0, left), (0.25f, -0.4f), (seconds - 0.3f, 2), (seconds, right)]));
        hand.Add<Animator>(sword => sword.States = Clips.States(Clips.Of("Rest", 1, ("Sword", "LocalPosition.X", [(0, left)])), ("sword", 1, thrust)));
        hand.Add<TimeVireoAnimator>(play =>
        {
            play.TriggerTime = (float)from - 0.25f;
            play.RetriggerOnCheckpoints = false;
            play.animParams = [new() { animName = thrust.Name }];
        });
        course.Put(piece, course.On(from).Straight with { Place = default });
    }

    // Adds a blade that flashes across the screen once, at an angle in degrees. `height` is its distance above the middle of the screen.
    private void Flash(double time, float angle, float height = 0)
    {
        var piece = new SceneObject("Flash", course.Root);
        piece.Add<Foreground>();
        piece.Part("Way", new(0, height, 4), new(0, 0, angle)).Part("Edge", new(Outside, 0, 0)).Board("-3,0 0,0.13 3,0 0,-0.13", default, 1, 1, 0.001f, paints.Edge);
        var rest = Clips.Of("Rest", 1, ("Way/Edge", "LocalPosition.X", [(0, Outside)]));
        var cut = Clips.Once("Cut", 0.26f, ("Way/Edge", "LocalPosition.X", [(0, Outside), (0.1f, 0), (0.26f, -Outside)]));
        piece.Add<Animator>(blade => blade.States = Clips.States(rest, ("cut", 1, cut)));
        piece.Add<TimeVireoAnimator>(blow =>
        {
            blow.TriggerTime = (float)time - 0.1f;
            blow.RetriggerOnCheckpoints = false;
            blow.animParams = [new() { animName = cut.Name }];
        });
    }
}
