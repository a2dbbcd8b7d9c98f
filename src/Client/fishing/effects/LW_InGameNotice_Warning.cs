namespace Brinecast.Client;

// Warns of something.
public sealed class LW_InGameNotice_Warning : NoticeBanner;
