namespace Segno.Game;

/// <summary>Describes the device, and checks whether it is good enough for the game.</summary>
public static class PMDeviceInfo
{
    private const int GoodProcessorCount = 4;
    private const int GoodSystemMemory = 1024;
    private const int GoodGraphicsMemory = 200;
    private const int MinFont = 11;

    private static DeviceInfoRecord? cachedDeviceInfo;

    /// <summary>Returns the record of this device. It is created at the first call.</summary>
    public static DeviceInfoRecord GetDeviceInfo() => cachedDeviceInfo ??= new();

    /// <summary>Returns whether the device is good enough for the game.</summary>
    /// <param name="logResult">Whether to write the result to the log.</param>
    public static bool IsGoodDevice(bool logResult)
    {
        var device = GetDeviceInfo();
        var weakness = WeaknessOf(device);
        if (!logResult) return weakness is null;
        var deviceDescription = $"{device.DeviceName}, {device.DeviceType}, {device.DeviceModel}";
        LogInfo(weakness is null ? "This is a good device. " + deviceDescription : $"Weak device, has only {weakness}. Device: {deviceDescription}");
        if (weakness is null) ShowDeviceInfo();
        return weakness is null;
    }

    public static void ShowDeviceInfo() => LogInfo($"Processor cores: {GetDeviceInfo().ProcessorCount}. System memory: {GetDeviceInfo().SystemMemorySize}");

    public static void ShowDeviceFullInfo(bool oneMessage)
    {
        if (!PMLogger.DEBUG) return;
        var device = GetDeviceInfo();
        string[] facts =
        [
            $"Processor type: {device.ProcessorType}, cores: {device.ProcessorCount}",
            $"Graphics memory size: {device.GraphicsMemorySize}",
            $"Shadows support: {device.SupportsShadows}",
            $"System memory: {device.SystemMemorySize}",
            $"Screen width x height: {Screen.Width} x {Screen.Height}",
            $"Screen current resolution: {DeviceInfoRecord.Resolution}",
            $"Good device: {IsGoodDevice(false)}",
        ];
        foreach (var message in oneMessage ? [string.Join('\n', facts)] : facts) LogInfo(message);
    }

    /// <summary>Returns a text height in pixels that suits the size of the screen.</summary>
    public static int GetFontSizeForGUI() => Math.Max(Screen.Width, Screen.Height) is >= 770 and var length ? length / 70 : MinFont;

    /// <summary>Describes the first requirement that the device does not meet; null if it meets all of them.</summary>
    internal static string? WeaknessOf(DeviceInfoRecord device) => device switch
    {
        { ProcessorCount: < GoodProcessorCount } => $"{device.ProcessorCount} cores, good is: {GoodProcessorCount}",
        { SystemMemorySize: < GoodSystemMemory } => $"{device.SystemMemorySize} memory, good is: {GoodSystemMemory}",
        { GraphicsMemorySize: < GoodGraphicsMemory } => $"{device.GraphicsMemorySize} graphics memory, good is: {GoodGraphicsMemory}",
        _ => null,
    };

    private static void LogInfo(string text) => PMLogger.Log("PMDeviceInfo : " + text);
}
