/*
 * Keeps the body of the head from `Start` to `OnDisable`, which turns gravity on for that same
 * body and then forgets it.
 */
namespace Segno.Game;

/// <summary>Switches off gravity for the line's head.</summary>
[ForLevels]
public sealed class TurnGravityOff : Component
{
    private Body? head;

    protected override void Start()
    {
        head = GameCharacter.Instance?.HeroObject.rigid;
        if (head != null) head.UsesGravity = false;
    }

    protected override void OnDisable()
    {
        if (head != null) head.UsesGravity = true;
        head = null;
    }
}
