using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>How long packs take to open, and how that is told.</summary>
public static class CardPackTime
{
    private const int UsualTime = -1;

    extension(CardPackDataModel pack)
    {
        /// <summary>It opens faster than others of its kind.</summary>
        public bool IsBoosted => pack.OpenMinutes != UsualTime;

        public TimeSpan WholeTime =>
            TimeSpan.FromMinutes(pack.IsBoosted ? pack.OpenMinutes : pack.MstData?.SettingOpenMinutes ?? 0);

        /// <summary>Until it can be opened. It gets less only once the wait has begun.</summary>
        public TimeSpan RestTime => pack.State switch
        {
            EnumCardPackState.Unopened => pack.WholeTime,
            EnumCardPackState.Opening => pack.CanOpenDatetime - TimeUtil.ServerTime,
            _ => TimeSpan.Zero,
        };

        /// <summary>The wait is over.</summary>
        public bool IsReady => pack.State == EnumCardPackState.Opening && pack.RestTime <= TimeSpan.Zero;

        public bool IsRunning => pack.State == EnumCardPackState.Opening && pack.RestTime > TimeSpan.Zero;
    }

    /// <summary>A time's largest part that isn't zero, and the next smaller one.</summary>
    public static (PartOfTime First, PartOfTime? Second) PartsOf(TimeSpan span) => span switch
    {
        { TotalHours: >= 1 } => (new((int)span.TotalHours, MstMessageEnum.Hours), new(span.Minutes, MstMessageEnum.Minutes)),
        { TotalMinutes: >= 1 } => (new(span.Minutes, MstMessageEnum.Minutes), new(span.Seconds, MstMessageEnum.Seconds)),
        _ => (new(Math.Max(0, span.Seconds), MstMessageEnum.Seconds), null),
    };

    /// <summary>So many hours, minutes or seconds.</summary>
    public readonly record struct PartOfTime(int Count, MstMessageEnum Unit);
}
