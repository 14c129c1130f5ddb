namespace Segno.Engine;

/// <summary>An object that a routine can wait for.</summary>
public interface IWait
{
    bool IsOver { get; }
}
