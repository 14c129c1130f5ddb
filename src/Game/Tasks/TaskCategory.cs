namespace Segno.Game;

/// <summary>The lists of tasks: four that go on and on, and two of which each day draws a task.</summary>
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
