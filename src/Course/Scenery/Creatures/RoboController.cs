namespace Segno.Game;

/// <summary>A robot that plays animations for the scene. It can cheer at collected diamonds, and yawns when it has nothing to do.</summary>
[ForLevels]
public sealed class RoboController : Component
{
    private const string AnimationType = "animationType";
    private const float IdleTime = 5;
    private const float YawnTime = 2.5f;
    private const float CheerTime = 1.9f;

    private Material? faceMaterial;
    private Routine? idleRoutine;
    private Routine? cheerRoutine;
    private LevelBase? level;
    private bool isCheering;

    /// <summary>The robot's animator. Its parameter "animationType" selects the clip.</summary>
    [Authored] public Animator? roboAnimations;

    /// <summary>The animator of the tracks, controlled by the parameter "playAnim".</summary>
    [Authored] public Animator? tracksAnimation;
    [Authored] public SceneObject? fan;

    /// <summary>The object with the face. Its texture contains four faces, one below the other.</summary>
    [Authored] public SceneObject? faceObj;

    private enum Face { Neutral = 1, Glad = 2, Startled = 3, Dead = 4 }

    /// <summary>Changes the robot's animation. `animation` is the number of a <see cref="RoboAnimation"/>.</summary>
    [SceneCallable]
    public void SwitchAnimation(int animation)
    {
        var jumps = GameController.Instance.CurrentState == GameState.GAMEPLAY;
        switch ((RoboAnimation)animation)
        {
            case RoboAnimation.idle:
                Play(RoboAnimation.idle);
                idleRoutine?.Stop();
                SetFace(Face.Neutral);
                idleRoutine = Run(Idle());
                break;
            case RoboAnimation.move:
                idleRoutine?.Stop();
                SetFace(Face.Neutral);
                Play(RoboAnimation.move);
                break;
            case RoboAnimation.death:
                ShowFan(false);
                StopAll();
                Play(RoboAnimation.death);
                SetFace(Face.Dead);
                break;
            case RoboAnimation.cheer or RoboAnimation.afkIdle:
                idleRoutine?.Stop();
                Play((RoboAnimation)animation);
                SetFace(Face.Glad);
                break;
            case RoboAnimation.jumpUp when jumps:
                ShowFan(true);
                StopAll();
                Play(RoboAnimation.jumpUp);
                SetFace(Face.Startled);
                break;
            case RoboAnimation.jumpUp:
                idleRoutine?.Stop();
                Play(RoboAnimation.death);
                break;
            default:
                Play(RoboAnimation.idle);
                break;
        }
    }

    [SceneCallable] public void CheckIfInGame(bool inGame) => roboAnimations.OrNull()?.SetBool("inGameplay", inGame);

    [SceneCallable]
    public void ShowFan(bool show)
    {
        if (fan != null) fan.IsActive = show;
    }

    [SceneCallable] public void PlayTrackAnim(bool play) => tracksAnimation.OrNull()?.SetBool("playAnim", play);

    /// <summary>Makes the robot cheer when the player collects a diamond.</summary>
    [SceneCallable]
    public void InitEvents()
    {
        if (level != null || LevelsController.FocusedOrCurrentLevel.OrNull() is not { } focused) return;
        level = focused;
        level.OnDiamontCollected += OnDiamondCollected;
    }

    [SceneCallable]
    public void DisableEvents()
    {
        if (level != null) level.OnDiamontCollected -= OnDiamondCollected;
        level = null;
    }

    protected override void Start() => faceMaterial = faceObj.OrNull()?.Get<Renderer>()?.Material;

    // Also ends the cheering, because the routine that would do so stops when the object becomes inactive.
    protected override void OnDisable()
    {
        isCheering = false;
        DisableEvents();
    }

    private void Play(RoboAnimation animation) => roboAnimations.OrNull()?.SetInt(AnimationType, (int)animation);

    private void SetFace(Face face)
    {
        if (face == Face.Neutral && isCheering) return;
        faceMaterial?.TextureOffset = new(0, face switch { Face.Glad => 0.75f, Face.Startled => 0.25f, Face.Dead => 0.5f, _ => 0 });
    }

    private void StopAll()
    {
        idleRoutine?.Stop();
        cheerRoutine?.Stop();
        isCheering = false;
    }

    private IEnumerator Idle()
    {
        while (true)
        {
            yield return Wait.Seconds(IdleTime);
            Play(RoboAnimation.afkIdle);
            SetFace(Face.Glad);
            yield return Wait.Seconds(YawnTime);
            Play(RoboAnimation.idle);
            SetFace(Face.Neutral);
            yield return Wait.Seconds(IdleTime);
        }
    }

    private void OnDiamondCollected()
    {
        isCheering = true;
        SwitchAnimation((int)RoboAnimation.cheer);
        // If the robot is already cheering, the earlier routine keeps running. Its end also ends this cheer.
        cheerRoutine = Run(EndCheer());
    }

    private IEnumerator EndCheer()
    {
        yield return Wait.Seconds(CheerTime);
        isCheering = false;
        Play(RoboAnimation.move);
        SetFace(Face.Neutral);
    }
}

/// <summary>Animations of a <see cref="RoboController"/>.</summary>
public enum RoboAnimation { idle = 0, move = 1, death = 2, cheer = 3, afkIdle = 4, jumpUp = 5, fallDown = 6 }
