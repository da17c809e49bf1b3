namespace Qel.Client;

/// <summary>The sources of the game that its data were first made for.</summary>
public static class GitRevision
{
    public static string BranchName => "develop/1.1.0.1/201841f1";

    public static string Date => "2019-10-16T12:06:37";
}

/// <summary>The same of its framework.</summary>
public static class QelGitRevision
{
    public static string BranchName => "develop/final_201831f1";

    public static string Date => "2019-03-16T16:33:01";
}
