namespace Segno.Game;

/// <summary>Where and when the line turns on the course of a level. It does not play by itself.</summary>
public sealed class AutoPlayController : Component
{
    [Authored] private List<TriggerMoment> triggerMoments = [];

    /// <summary>In the order of the course.</summary>
    public IReadOnlyList<TriggerMoment> TriggerMoments => triggerMoments;

    public void RegisterTriggerTime(float time, Vector3 position) => triggerMoments.Add(new() { time = time, position = position });

    public void ClearTriggerData() => triggerMoments.Clear();

    /// <summary>One turn: its level time, and where the head is then.</summary>
    public struct TriggerMoment
    {
        public float time;
        public Vector3 position;
    }
}
