using System.Net.NetworkInformation;
using Qel.Client.Network;

namespace Qel.Client.Native;

/// <summary>What the game asks the machine that it runs on.</summary>
public static class Device
{
    /// <summary>The server can be reached as far as this device goes; one on the device itself always can.</summary>
    public static bool IsConnectNetwork => NetworkManager.ServerUri is { IsLoopback: true } || HasNetwork();

    /// <summary>Asks the system for a connection to anywhere else.</summary>
    public static Func<bool> HasNetwork { get; set; } = NetworkInterface.GetIsNetworkAvailable;

    /// <summary>Free space for downloads, in KiB.</summary>
    public static long StorageFreeSize => Platform.GetFreeSpace(FileUtil.GetDocumentsPath()) / 1024;

    /// <summary>The number that servers know this kind of client by.</summary>
    public static int GetPlatform() => (int)UserOSType.Android;

    /// <summary>A message of the system's own, for when the game can't show one.</summary>
    public static void ShowAlert(string title, string message) => Platform.ShowMessage(title, message);
}
