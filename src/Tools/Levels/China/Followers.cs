using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Animates objects in time with the song.</summary>
internal static class Followers
{
    /// <summary>Makes an object follow the path with a delay of `behind` seconds. The object faces in its direction of movement.</summary>
    public static SceneObject Follows(this SceneObject piece, BezierPath path, float behind = 0, float sight = 0.08f)
    {
        piece.Transform.LocalPosition = path.points[0].p1;
        piece.Add<BezierLookAtPath>(follow =>
        {
            follow.path = path;
            follow.playMode = true;
            follow.timeOffset = -behind;
            follow.lookAtPathTimeOffset = sight;
            follow.goToPathSpeed = 2000;
            follow.lookAtRotSpeed = 60;
        });
        return piece;
    }

    /// <summary>Moves a part by `way` within `seconds`, so that it arrives at each stroke, and then moves it back.</summary>
    public static SceneObject Pulls(this SceneObject part, IEnumerable<double> strokes, float seconds, Vector3 way) =>
        part.Answers(strokes.Select(static stroke => new PlayedNote(stroke, 0, 1)), pull =>
        {
            pull.move = way;
            pull.attack = seconds;
            pull.release = seconds;
        });
}
