namespace Segno.Game;

/// <summary>
/// Base of areas in which turns of the line have a special effect. Directly after a jump to another height, turns can lack the effect.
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

    // Removes the listeners that `ColliderEntered` added, because they would stay active while the component is disabled.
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

    /// <summary>Stops the effect of further turns until the line enters the area again.</summary>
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

    // Reacts only to the first event of a jump, because the event is raised in each physics step in the air.
    private void OnLeftGround(SceneObject? ground)
    {
        GameCharacter.Instance?.HeroObject.onBackgroundTouchExit.Remove(OnLeftGround);
        leftGround = true;
    }
}
