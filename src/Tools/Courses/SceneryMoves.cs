using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Movements that course scripts give to things, by song time.</summary>
public static class SceneryMoves
{
    /// <summary>Waits so far from its place, and is there at a moment of the song.</summary>
    public static SceneObject ArriveAt(this SceneObject thing, double time, Vector3 from, double seconds = 0.6, Ease ease = Ease.OutBack)
    {
        var place = thing.Transform.LocalPosition;
        thing.Add<LocalPosAnimator>(move =>
        {
            (move.TriggerTime, move.OffsetDuration, move.duration, move.ease) = ((float)time, true, (float)seconds, ease);
            (move.ovverideStartValue, move.StartPos, move.End, move.EndValueType) = (true, place + from, place, AnimationEndValueType.NEW);
        });
        return thing;
    }
}
