using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

public sealed partial class TearoffMissionRewardList
{
    /// <summary>How far a sheet is on the way to its last reward.</summary>
    public sealed record Data
    {
        private readonly long[] _steps;

        public Data(TearOffData sheet)
        {
            _steps = [.. GetDictionary(sheet.TearOffId).Keys];
            TearOffId = sheet.TearOffId;
            CompletedCount = sheet.CompletedCount;
            LimitDateTime = sheet.LimitDateTime;
        }

        public long TearOffId { get; }

        /// <summary>Missions whose rewards the player has claimed.</summary>
        public long CompletedCount { get; init; }

        public DateTimeOffset LimitDateTime { get; }

        /// <summary>So many missions bring the last reward.</summary>
        public long MaxCompletedCount => _steps.LastOrDefault();

        /// <summary>The last step that is reached; -1 before the first.</summary>
        public int MaxClearIndex => Array.FindLastIndex(_steps, step => step <= CompletedCount);

        public bool IsAllClear => _steps.Length > 0 && CompletedCount >= MaxCompletedCount;

        /// <summary>The part of the way behind the player. All steps are equally long, whatever they take.</summary>
        public float GaugeValue
        {
            get
            {
                var reached = MaxClearIndex + 1;
                if (reached == _steps.Length)
                    return 1;

                var last = reached == 0 ? 0 : _steps[reached - 1];
                return (reached + Math.Clamp((float)(CompletedCount - last) / (_steps[reached] - last), 0, 1)) / _steps.Length;
            }
        }

        /// <summary>The next place to stop on the way to a later state: a step, or that state.</summary>
        public Data Towards(Data later)
        {
            var next = _steps.FirstOrDefault(step => step > CompletedCount, later.CompletedCount);
            return later with { CompletedCount = Math.Min(later.CompletedCount, next) };
        }
    }
}
