namespace Segno.Game;

/// <summary>Scenery that a trigger can set off.</summary>
public interface ITrigerable
{
    void TriggerMe(Trigger trigger);
}
