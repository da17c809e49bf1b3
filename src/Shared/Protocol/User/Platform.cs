/*
 * Numbers the platforms by their place, from Editor at 0 to CH9 at 13.
 */
namespace Qel.Shared.User;

/// <summary>Client platform.</summary>
public enum UserOSType
{
    Editor,
    IOS,
    Android,
    Common,
    CH0,
    CH1,
    CH2,
    CH3,
    CH4,
    CH5,
    CH6,
    CH7,
    CH8,
    CH9,
}
