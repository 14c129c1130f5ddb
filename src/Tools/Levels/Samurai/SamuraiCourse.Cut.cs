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

    // Adds all sword cuts except the last one. Two of them split the screen for a while.
    private void CutThePicture()
    {
        var first = course.Phrase(4);
        var turn = course.Bar(19);
        var second = course.Bar(31);
        var left = new Rect(0, 0, 0.5f - Gap, 1);
        var right = new Rect(0.5f + Gap, 0, 0.5f - Gap, 1);
        var night = new Color(0.1f, 0.09f, 0.12f);
        Split(first, turn, left, right, new(0, -2.4f, 0), night);
        // The upper part is mirrored, so that the living swordsman and the dead one seem to exchange their hats.
        Split(second, course.Phrase(8), new(0, 0, 1, Horizon), new(0, Horizon + 2 * Gap, 1, 1 - Horizon - 2 * Gap), new(3, 0, 0), Palette.Read("#DE3A2C"),
            isMirrored: true);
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
        eye.Add<offsetCam>(cut =>
        {
            cut.cut = true;
            cut.r = rest;
            cut.mirror = isMirrored;
        });
        eye.Add<CameraRenderSettings>(look =>
        {
            look.fogEnabled = true;
            look.fogColor = air;
            look.fogStartDistance = -4;
            look.fogEndDistance = 96;
            look.ambientLight = Color.White;
        });
        eye.Add<SplitView>(split =>
        {
            split.Kept = kept;
            split.Slip = slip;
        });
        piece.SwitchesOn(eye, from, to);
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
