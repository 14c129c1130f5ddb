# Read by "play" and "test": provides the .NET SDK where there is none, with the system's libraries that it needs.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

# Installs packages of Debian and its relatives; false where that is not possible.
install_packages() {
    [ "$(id -u)" -eq 0 ] && command -v apt-get >/dev/null || return
    { apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@"; } >/dev/null 2>&1
}

has_dotnet() {
    dotnet --version >/dev/null 2>&1
}

# True on other systems than Linux.
has_library() {
    [ "$(uname)" != Linux ] || compgen -G "/usr/lib*/$1.so*" >/dev/null || compgen -G "/usr/lib/*/$1.so*" >/dev/null
}

provide_window_libraries() {
    has_library libX11 || has_library libwayland-client || install_packages libx11-6 libxext6 libxcursor1 libxi6 libxrandr2 libxfixes3 libxss1 libgl1 libegl1 libgl1-mesa-dri \
        || echo "The libraries of X11 or Wayland are missing; the game may not find the display." >&2
}

fetch() {
    if command -v curl >/dev/null; then curl -fsSL "$1" -o "$2"; else wget -q "$1" -O "$2"; fi
}

provide_dotnet() {
    has_dotnet && return
    export DOTNET_ROOT="$PWD/.dotnet" PATH="$PWD/.dotnet:$PATH"
    # .NET ends at once without ICU, whose package has its version in its name.
    if ! has_library libicuuc; then
        echo "Libraries that .NET needs are being installed."
        install_packages ca-certificates curl && install_packages $(apt-cache pkgnames libicu | grep -E '^libicu[0-9]+(t64)?$')
    fi
    has_dotnet && return
    echo "There is no .NET 10 SDK here. It is being fetched into the folder .dotnet; that takes some minutes."
    command -v curl >/dev/null || command -v wget >/dev/null || install_packages ca-certificates curl
    mkdir -p .dotnet
    if fetch https://dot.net/v1/dotnet-install.sh .dotnet/dotnet-install.sh \
        && bash .dotnet/dotnet-install.sh --channel 10.0 --install-dir .dotnet --no-path >.dotnet/install.log 2>&1 && has_dotnet; then return; fi
    echo "That did not work. Install the .NET 10 SDK (https://dotnet.microsoft.com/download) and, on Linux, libicu and ca-certificates." >&2
    return 1
}
