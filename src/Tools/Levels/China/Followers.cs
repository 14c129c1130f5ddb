using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Lets things swim and fly along a path by the song's time.</summary>
internal static class Followers
{
    /// <summary>It keeps so many seconds behind the path's time, and looks where it goes.</summary>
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

    /// <summary>Moves so far within so many seconds, is there at each stroke, and goes back.</summary>
    public static SceneObject Pulls(this SceneObject part, IEnumerable<double> strokes, float seconds, Vector3 way) =>
        part.Strikes(strokes, seconds, pull => pull.move = way);

    /// <summary>The same with a turn.</summary>
    public static SceneObject Turns(this SceneObject part, IEnumerable<double> strokes, float seconds, Vector3 angles) =>
        part.Strikes(strokes, seconds, pull => pull.turn = angles);

    private static SceneObject Strikes(this SceneObject part, IEnumerable<double> strokes, float seconds, Action<NoteAnimator> fill) =>
        part.Answers(strokes.Select(static stroke => new PlayedNote(stroke, 0, 1)), pull =>
        {
            fill(pull);
            (pull.attack, pull.release) = (seconds, seconds);
        });
}
