/*
 * Captures facts about the hardware and system when an instance is built, because the property
 * initializers read the machine at that moment. The properties stay settable, so a record can also
 * describe another device. `ToString` joins these stored values with the current screen size.
 */
namespace Segno.Game;

/// <summary>The device and its system at the time of this record.</summary>
public sealed class DeviceInfoRecord
{
    public int ProcessorCount { get; set; } = Environment.ProcessorCount;
    public string ProcessorType { get; set; } = Machine.Processor;

    /// <summary>Main memory in megabytes. The graphics memory has the same unit.</summary>
    public int SystemMemorySize { get; set; } = App.MemoryMegabytes;
    public int GraphicsMemorySize { get; set; } = Machine.GraphicsMegabytes;
    public bool SupportsShadows { get; set; } = true;
    public string DeviceName { get; set; } = App.DeviceName;
    public string DeviceType { get; set; } = "Desktop";
    public string DeviceModel { get; set; } = Machine.System;

    /// <summary>
    /// Read from the screen at each call, while the properties keep their stored values; 1920 by
    /// 1080 gives "1920 x 1080".
    /// </summary>
    internal static string Resolution => $"{Screen.Width} x {Screen.Height}";

    public override string ToString() =>
        $"[PMDeviceInfoData] Device name: {DeviceName}, type: {DeviceType}, model: {DeviceModel}"
        + $"\nProcessor type: {ProcessorType}, cores: {ProcessorCount}"
        + $"\nSystem memory: {SystemMemorySize}, graphics memory: {GraphicsMemorySize}"
        + $"\nShadow support: {SupportsShadows}, screen width x height: {Screen.Width} x {Screen.Height}"
        + $"\nScreen current resolution: {Resolution}";
}
