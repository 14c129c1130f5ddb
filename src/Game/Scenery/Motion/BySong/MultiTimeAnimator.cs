namespace Segno.Game;

/// <summary>Base of what acts at several moments of the song.</summary>
[ForLevels]
public abstract class MultiTimeAnimator : Component
{
    [Authored] public List<float> timeTriggers = [];

    public abstract void OnTimeTrigger();

    // The level collects them with all others once its content has started.
    protected override void Start()
    {
        foreach (var time in timeTriggers)
        {
            var moment = SceneObject.Add<TimeAnimator>();
            moment.TriggerTime = time;
            moment.OnTriggered.Add(OnTimeTrigger);
        }
    }
}
