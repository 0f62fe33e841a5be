/*
 * Finds out through COM whether the default audio endpoint is silent. IsMuted creates the
 * enumerator, gets a device from it, activates the volume interface on that device and reads two
 * values. Each call needs the object that the one before handed out, so their order is fixed. No
 * COM object is kept, so the next call asks for the default device anew.
 */
using System.Runtime.InteropServices;
using System.Runtime.InteropServices.Marshalling;

namespace Desktop;

/// <summary>The volume of the loudspeakers that Windows plays on. Its interfaces are known by the order of their methods, also of those that nobody calls.</summary>
internal static partial class WindowsVolume
{
    private const int AnyContext = 23;

    /// <summary>
    /// These are not readonly because COM takes them by ref.
    /// </summary>
    private static Guid enumeratorClass = new("BCDE0395-E52F-467C-8E3D-C4579291692E");
    private static Guid enumeratorInterface = typeof(IDeviceEnumerator).GUID;
    private static Guid volumeInterface = typeof(IEndpointVolume).GUID;

    public static bool IsMuted()
    {
        try
        {
            // Create returns its HRESULT as a plain int, so it must be checked here; the interface
            // methods below throw by themselves.
            Marshal.ThrowExceptionForHR(Create(ref enumeratorClass, 0, AnyContext, ref enumeratorInterface, out IDeviceEnumerator devices));
            devices.GetDefaultEndpoint(flow: 0, role: 1, out IDevice speakers);
            speakers.Activate(ref volumeInterface, AnyContext, 0, out IEndpointVolume volume);
            volume.GetMute(out int isMuted);
            volume.GetMasterScalar(out float level);
            // A level of exactly 0 counts as muted even with the flag off; 0.01 does not.
            return isMuted != 0 || level == 0;
        }
        catch (COMException)
        {
            return false; // there are no loudspeakers
        }
    }

    [LibraryImport("ole32", EntryPoint = "CoCreateInstance")]
    private static partial int Create(ref Guid type, nint outer, int context, ref Guid wanted, out IDeviceEnumerator made);

    [GeneratedComInterface]
    [Guid("A95664D2-9614-4F35-A746-DE8DB63617E6")]
    internal partial interface IDeviceEnumerator
    {
        void EnumerateEndpoints();

        void GetDefaultEndpoint(int flow, int role, out IDevice device);
    }

    [GeneratedComInterface]
    [Guid("D666063F-1587-4E43-81F1-B948E807363F")]
    internal partial interface IDevice
    {
        void Activate(ref Guid wanted, int context, nint parameters, out IEndpointVolume volume);
    }

    [GeneratedComInterface]
    [Guid("5CDF2C82-841E-4546-9722-0CF74078229A")]
    internal partial interface IEndpointVolume
    {
        /// <summary>
        /// Uncalled methods lack their parameters and only hold a slot. After the three of
        /// IUnknown, GetMasterScalar is slot 9 and GetMute 15, counted from 0.
        /// </summary>
        void Register();

        void Unregister();

        void CountChannels();

        void SetMasterLevel();

        void SetMasterScalar();

        void GetMasterLevel();

        void GetMasterScalar(out float level);

        void SetChannelLevel();

        void SetChannelScalar();

        void GetChannelLevel();

        void GetChannelScalar();

        void SetMute();

        void GetMute(out int isMuted);
    }
}
