/*
 * Parents two sand objects to the line's head while dust is wanted, and to this component's own
 * object, inactive, while it is not. OnEnable subscribes to level resets and game states, and
 * StartParticle turns those states into EnableDust or RemoveDust, which scenes can also call
 * directly. The sky is handled separately by a SkyOverride, which OnDisable takes back.
 */
namespace Segno.Game;

/// <summary>
/// Sand that flies up on both sides of the line's head, optionally with another sky. With `InitOnStartDust`, the sand can already appear when a run starts.
/// </summary>
[ForLevels]
public sealed class DustFollowEffect : Component
{
    private static readonly Vector3 LeftPlace = new(0.5f, 0, -0.5f);
    private static readonly Vector3 RightPlace = new(1, 0, 0.5f);

    private readonly SkyOverride sky = new();
    private SceneObject? hero;
    private List<TimeAnimator> timeAnimators = [];

    [Authored] public SceneObject? leftSand;
    [Authored] public SceneObject? rightSand;
    [Authored] public Material? nightSkybox;
    [Authored] public bool InitOnStartSky = true;
    [Authored] public bool InitOnStartDust = true;

    [SceneCallable] public void ChangeSkybox() => sky.Show(nightSkybox);

    [SceneCallable]
    public void RemoveDust()
    {
        foreach (var sand in new[] { leftSand, rightSand })
        {
            if (sand == null) continue;
            sand.SetParent(SceneObject);
            sand.IsActive = false;
        }
    }

    [SceneCallable]
    public void EnableDust()
    {
        Hang(leftSand, LeftPlace);
        Hang(rightSand, RightPlace);
    }

    public void ResetDust(LevelBase level) => RemoveDust();

    public void StartParticle(GameState state, object[] args)
    {
        if (LineCustomizationController.Instance?.CurrentSettings.OrNull()?.Type is LineCustomizationNames.Snowball or LineCustomizationNames.Robot) return;
        // Game states take effect only while at least one collected TimeAnimator has a false
        // TriggerState. With an empty list, Exists returns false, so the states neither show nor
        // remove the sand.
        if (!InitOnStartDust || leftSand == null || rightSand == null || !timeAnimators.Exists(static moment => moment != null && !moment.TriggerState)) return;
        if (state is GameState.GAMEPLAY) EnableDust();
        else if (state is GameState.MENU or GameState.GAME_OVER or GameState.SCORE_PANEL or GameState.END_SCOREMODE_PANEL) RemoveDust();
    }

    protected override void OnEnable()
    {
        if (InitOnStartSky) ChangeSkybox();
        // Hang needs hero, which is looked up only past this check, so with one sand object
        // missing, EnableDust does not show the other either.
        if (leftSand == null || rightSand == null) return;
        Listen(LevelBase.LevelResetedEvent, ResetDust);
        Listen(GameController.Instance.StateChanged, StartParticle);
        hero = GameCharacter.Instance?.HeroObject.SceneObject;
        timeAnimators = SceneObject.GetAll<TimeAnimator>();
        RemoveDust();
    }

    protected override void OnDisable()
    {
        sky.TakeBack();
        RemoveDust();
    }

    private void Hang(SceneObject? sand, Vector3 place)
    {
        if (sand == null || hero == null) return;
        sand.IsActive = true;
        sand.SetParent(hero);
        // Set after SetParent, so that the place is measured from the head.
        sand.Transform.LocalPosition = place;
    }
}
