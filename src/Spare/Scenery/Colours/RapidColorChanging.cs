namespace Segno.Game;

/// <summary>Changes the level's colours at many times in the song, using a few colour sets in turn.</summary>
[ForLevels]
public sealed class RapidColorChanging : Component
{
    [Authored] public float TransitionDuration;
    [Authored] public List<float> TriggerTimes = [];
    [Authored] public List<ColorSetEditor> ColorSets = [];

    /// <summary>The animators that change the colours, in the order of `TriggerTimes`.</summary>
    public List<EnvColorAnimator> EnvAnimators { get; } = [];

    protected override void Start()
    {
        if (ColorSets.Count == 0) return;
        for (var i = 0; i < TriggerTimes.Count; i++)
        {
            var (time, colors) = (TriggerTimes[i], ColorSets[i % ColorSets.Count]);
            EnvAnimators.Add(SceneObject.Add<EnvColorAnimator>(animator =>
            {
                animator.TriggerTime = time;
                animator.colorSet = colors;
                animator.duration = TransitionDuration;
            }));
        }
    }
}
