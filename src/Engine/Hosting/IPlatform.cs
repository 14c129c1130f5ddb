namespace Segno.Engine;

/// <summary>Facts and services of the operating system.</summary>
public interface IPlatform
{
    string Language { get; }
    string Region { get; }
    string DeviceName { get; }
    float Dpi { get; }
    bool IsFullScreen { get; set; }
    void OpenAddress(string address);
}
