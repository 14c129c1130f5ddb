namespace Segno.Engine;

/// <summary>Finds the folder in which the operating system keeps the data of programs.</summary>
public static class UserFolder
{
    /// <summary>Returns the folder for the data of a program. The folder may not exist yet.</summary>
    public static string For(string program) =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);
}
