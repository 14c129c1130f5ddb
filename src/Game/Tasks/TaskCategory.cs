namespace Segno.Game;

/// <summary>The lists of tasks: four that offer their tasks one after another, and two from which a task is drawn each day.</summary>
public enum TaskCategory
{
    None = 0,
    One = 1,
    Two = 2,
    Three = 3,
    Four = 4,
    Five = 5,
    Six = 6,
}
