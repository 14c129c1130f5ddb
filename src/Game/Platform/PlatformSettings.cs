/*
 * Lets code that knows only GameSettings read the static PluginManager. Each override forwards to
 * it and keeps nothing, so an answer can change between two calls, for example once the platform
 * is ready.
 */
namespace Segno.Game;

/// <summary>Supplies the settings of <see cref="PluginManager"/>.</summary>
internal sealed class PlatformSettings : GameSettings
{
    public override bool IsReady => PluginManager.IsPluginManagerReady;
    public override Signal Ready => PluginManager.PluginManagerIsReadyEvent;
    public override string Country => PluginManager.GetDeviceLocalization();

    public override string Get(string name) => PluginManager.GetParameter(name);

    public override string GetLocal(string name) => PluginManager.GetLocalParameter(name);

    public override void WhenReady(Action call) => PluginManager.WhenReady(call);
}
