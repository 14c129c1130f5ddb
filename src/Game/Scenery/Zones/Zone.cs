namespace Segno.Game;

/// <summary>
/// A part of the course in which the line's turns have an effect of their own: those on the ground on which it came in. Once it has left that,
/// it has to turn twice on the ground at another height before its turns count again. Behind the zone it runs at its usual speed.
/// </summary>
[ForLevels]
public abstract class Zone : Component, IVolumeListener
{
    private bool isActive;
    private bool leftGround;
    private bool landingHeightSet;
    private double entryHeight;

    void IVolumeListener.VolumeEntered(Collider other) => ColliderEntered(other);

    void IVolumeListener.VolumeLeft(Collider other) => ColliderLeft(other);

    protected abstract void ApplyEffect();

    protected virtual void OnLevelReset(LevelBase level) => Deactivate();

    protected virtual void Deactivate()
    {
        Routine.StopAll(this);
        StopWatching();
        if (GameCharacter.Instance is { } line)
        {
            line.HeroObject.OnHeroDied.Remove(OnHeroDied);
            line.ChangeSpeed(Hero.SPEED);
        }

        isActive = false;
        leftGround = false;
        landingHeightSet = false;
        entryHeight = 0;
    }

    protected virtual void OnHeroDied() => Deactivate();

    protected override void OnEnable()
    {
        if (GameCharacter.Instance is { } line) Listen(line.HeroObject.OnHeroStarted, Deactivate);
        Listen(LevelBase.LevelResetedEvent, OnLevelReset);
    }

    // Else the line would still turn by it in the next level.
    protected override void OnDisable()
    {
        if (isActive) Deactivate();
    }

    protected virtual void ColliderEntered(Collider other)
    {
        if (isActive || !IsLine(other) || GameCharacter.Instance is not { } line) return;
        entryHeight = Height(line);
        Listen(line.HeroObject.OnHeroDied, OnHeroDied);
        Listen(line.HeroObject.onBackgroundTouchExit, OnLeftGround);
        Listen(line.OnDirectionChanged, OnTurn);
        isActive = true;
    }

    protected virtual void ColliderLeft(Collider other)
    {
        if (IsLine(other)) Deactivate();
    }

    /// <summary>No further turn has an effect until the line comes in again.</summary>
    protected void StopWatching()
    {
        GameCharacter.Instance?.OnDirectionChanged.Remove(OnTurn);
        GameCharacter.Instance?.HeroObject.onBackgroundTouchExit.Remove(OnLeftGround);
    }

    private static bool IsLine(Collider other) => Layers.NameOf(other.SceneObject.Layer) == "HARACTER";

    private static float Height(GameCharacter line) => line.HeroObject.Transform.Position.Y;

    private void OnTurn(GameCharacter.DIRECTION direction)
    {
        if (GameCharacter.Instance is not { } line) return;
        var height = Height(line);
        if (entryHeight == height || !leftGround)
        {
            leftGround = false;
            ApplyEffect();
        }
        else if (line.HeroObject.IsTouchingBackground && !landingHeightSet)
        {
            (entryHeight, landingHeightSet) = (Math.Round((double)height, 3), true);
        }
        else if (line.HeroObject.IsTouchingBackground)
        {
            leftGround = landingHeightSet = false;
            Listen(line.HeroObject.onBackgroundTouchExit, OnLeftGround);
        }
    }

    // Once: the next time it counts only after a landing.
    private void OnLeftGround(SceneObject? ground)
    {
        GameCharacter.Instance?.HeroObject.onBackgroundTouchExit.Remove(OnLeftGround);
        leftGround = true;
    }
}
