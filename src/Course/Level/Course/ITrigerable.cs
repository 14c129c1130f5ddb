namespace Segno.Game;

/// <summary>An object that a trigger can activate.</summary>
public interface ITrigerable
{
    void TriggerMe(Trigger trigger);
}
