/*
 * Shows the number of viewers as text like "x12", and hides itself while there are none or when
 * the device is of the low kind.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>How many people watch the battle.</summary>
public sealed class WatchCount : SingletonBehaviour<WatchCount>
{
    public required Label Text { get; init; }

    public int Value
    {
        get;
        set
        {
            // Zero at the start writes no text, which doesn't matter as the sign is hidden below
            // 1.
            if (field != value)
                Text.Text = string.Create(CultureInfo.InvariantCulture, $"x{value}");
            field = value;
            SceneObject.SetActive(value >= 1 && !GameManager.EqualDeviceSpec(GameManager.DevSpec.Low));
        }
    }
}
