namespace Segno.Game;

/// <summary>Marks a corner where the player must tap. Flashes if a tap is accurate enough.</summary>
[IgnoredMembers("triggerGreatDevTime")]
public sealed class HintTapField : HintPart
{
    // The decrease of the mark's opacity per frame during a flash.
    private const float FlashFade = 0.03f;

    // The largest horizontal distance in world units between this mark and a vehicle that turns here. Marks on other ways are farther away.
    private const float VehicleReach = 5;

    private Vector3 startScale;
    private Color startColor;
    private SpriteRenderer spRenderer = null!;
    private Sprite? NormalTapSprite;
    private Sprite? GoodTapSprite;
    private Routine? flash;
    private bool canShow;

    // In score mode: whether a tap at this mark can still count.
    private bool showclickstate = true;

    [Authored] public float triggerTime;

    /// <summary>How early or late a tap may be, in seconds. The settings of the hint path replace the value that a level defines.</summary>
    [Authored] public float triggerTimeOffset = 0.25f;

    /// <summary>The largest distance in world units between the head and this mark for a good tap, or for a perfect tap in score mode.</summary>
    [Authored] public float triggerTapDistance = 1;
    [Authored] public float triggerGreatDevDistance = 2;

    /// <summary>The image after a perfect tap in score mode; null for the default image.</summary>
    [Authored] public Sprite? perfectSprite;
    [Authored] public Vector3 scaleVector = new(1.05f);

    private protected override float Moment => triggerTime;

    public override void ApplySetting(HintPathSetting setting)
    {
        (NormalTapSprite, GoodTapSprite) = (setting.TapSprite, setting.GoodTapSprite);
        spRenderer.Sprite = NormalTapSprite;
        if (setting.material is { } material) spRenderer.SharedMaterial = material;
    }

    public override void ApplyColor(Color[] colors, int sortOrder)
    {
        var mark = SceneObject.Get<SpriteRenderer>()!;
        (mark.Color, mark.SortingOrder) = (ColorOf(colors), sortOrder);
    }

    public override void LevelInited()
    {
        base.LevelInited();
        if (StartTime > triggerTime) spRenderer.Color = spRenderer.Color.WithAlpha(0);
        spRenderer.IsEnabled = StartTime >= visibleTime;
    }

    public override void LevelReseted()
    {
        flash?.Stop();
        Transform.LocalScale = startScale;
        (spRenderer.Color, spRenderer.Sprite) = (startColor, NormalTapSprite);
        showclickstate = true;
    }

    /// <summary>Evaluates a tap at a level time in seconds.</summary>
    public void InputReceived(float time)
    {
        if (!canShow || !SceneObject.IsActiveInTree || GameCharacter.Instance is not { } line) return;
        var isInTime = Math.Abs(time - triggerTime) < triggerTimeOffset;
        if (!isInTime)
        {
            showclickstate = true;
            return;
        }

        var away = Transform.Position - line.GetPosition;
        // A vehicle carries the line near the corner, but not exactly through it. Calculate the distance from the time instead.
        var isAtVehicle = line.IsCarried && (away with { Y = 0 }).Length() < VehicleReach;
        var distance = isAtVehicle ? Math.Abs(time - triggerTime) * Hero.SPEED : away.Length();
        if (!LevelsController.IsScoreMode)
        {
            if (distance <= triggerTapDistance) Flash(GoodTapSprite);
        }
        else if (!showclickstate || !ScoreModeController.IsJudging)
        {
            return;
        }
        else if (distance <= triggerTapDistance)
        {
            Flash(perfectSprite ?? ScoreModeController.Instance.ScoreSprite);
            HintResultScoreMode(HintResult.Hint_Perfect);
        }
        else if (distance <= triggerGreatDevDistance)
        {
            HintResultScoreMode(HintResult.Hint_Great);
        }
    }

    public void HintPathVisibilityChanged(bool isOn) => canShow = isOn || LevelsController.IsScoreMode;

    /// <summary>Reports the result of a tap in score mode. If the tap counts, further taps at this mark are ignored.</summary>
    public void HintResultScoreMode(HintResult result) => showclickstate = !ScoreModeController.Instance.OnHintResult(result, 0);

    protected override void Awake()
    {
        base.Awake();
        spRenderer = SceneObject.Get<SpriteRenderer>()!;
        (startScale, startColor) = (Transform.LocalScale, spRenderer.Color);
        if (level != null) Listen(level.OnInputRecived, InputReceived);
        if (HintPathSettingController.Instance is not { } settings) return;
        Listen(settings.OnHintPathVisibilityChanged, HintPathVisibilityChanged);
        HintPathVisibilityChanged(settings.UseHintsPaths);
        triggerTimeOffset = settings.GetHintLightTimeDev();
    }

    protected override void Update()
    {
        if (level != null && level.IsPlaying && spRenderer.IsEnabled != level.CurrentTime >= visibleTime) spRenderer.IsEnabled = !spRenderer.IsEnabled;
    }

    private void Flash(Sprite? sprite)
    {
        if (sprite is not null) spRenderer.Sprite = sprite;
        spRenderer.Color = Color.White;
        flash?.Stop();
        flash = Run(TriggeredEnumerator());
    }

    private IEnumerator TriggeredEnumerator()
    {
        while (spRenderer.Color.A > 0)
        {
            yield return Wait.EndOfFrame;
            spRenderer.Color = spRenderer.Color.WithAlpha(Math.Max(spRenderer.Color.A - FlashFade, 0));
            Transform.LocalScale *= scaleVector;
        }
    }
}
