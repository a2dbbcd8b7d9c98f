namespace Brinecast.Client;

// Tells something good to know.
public sealed class LW_InGameNotice_Notice : NoticeBanner;
