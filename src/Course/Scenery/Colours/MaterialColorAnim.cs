namespace Segno.Game;

/// <summary>Fades materials between their visible and their hidden colour.</summary>
[ForLevels]
public sealed class MaterialColorAnim : Component
{
    private readonly List<Tween> activeTweens = [];

    /// <summary>Whether the materials begin with their hidden colour.</summary>
    [Authored] public bool hideOnStart;

    /// <summary>The materials to change. When the first material in this list has reached its new colour, the others stop changing.</summary>
    [Authored] public MaterialAnimParams[] materialAnimParams = [];

    [SceneCallable] public void ShowAnim() => Animate(isShown: true);

    [SceneCallable] public void HideAnim() => Animate(isShown: false);

    [SceneCallable] public void ShowAnimNow() => SetNow(isShown: true);

    [SceneCallable] public void HideAnimNow() => SetNow(isShown: false);

    protected override void Awake() => SetNow(!hideOnStart);

    private void Animate(bool isShown)
    {
        KillTweens();
        foreach (var entry in materialAnimParams)
        {
            var to = isShown ? entry.showParams : entry.hideParams;
            activeTweens.Add(Tween.Tint(this, entry.mat, to.color, to.duration, entry.propertyName).SetEase(to.ease));
        }

        if (activeTweens.Count > 0) activeTweens[0].OnComplete(KillTweens);
    }

    private void SetNow(bool isShown)
    {
        KillTweens();
        foreach (var entry in materialAnimParams) entry.mat.SetColor(entry.propertyName, (isShown ? entry.showParams : entry.hideParams).color);
    }

    private void KillTweens()
    {
        foreach (var tween in activeTweens) tween.OnComplete(null).Kill();
        activeTweens.Clear();
    }

    /// <summary>A material with its visible and its hidden colour.</summary>
    [Authored]
    public sealed class MaterialAnimParams
    {
        public Material mat = null!;
        public string propertyName = "_Color";
        public AnimParams showParams = new();
        public AnimParams hideParams = new();
    }

    /// <summary>A colour, and the duration and easing of the change to it.</summary>
    [Authored]
    public sealed class AnimParams
    {
        public float duration = 1;
        public Ease ease = Ease.InOutSine;
        public Color color;
    }
}
